/*
 * Checks two events that must end the following of a row: new data and a touch. Each test asks for
 * a row, fires the list's native events by hand and then advances the clock, so that any repeat
 * still pending would run.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { FlatList, Text } from 'react-native';
import { advanceClock } from '../../../../test/advanceClock';
import { LongList, type LongListHandle } from '.';

const keyOf = (row: string) => row;
const renderRow = ({ item }: { item: string }) => <Text>{item}</Text>;

test('stops following a row when the list gets other rows', async () => {
  const list = createRef<LongListHandle>();
  const show = (data: string[]) => (
    <LongList ref={list} testID="list" data={data} keyExtractor={keyOf} renderItem={renderRow} />
  );
  const { rerender } = await render(show(['a', 'b', 'c']));
  await act(() => list.current!.scrollToIndex({ index: 2 }));
  await rerender(show([]));
  // A change of the content size is what makes an active follower scroll again.
  await fireEvent(screen.getByTestId('list'), 'contentSizeChange', 360, 0);
  // A scroll to a missing row would throw here.
  await advanceClock(2000);
});

test('stops following a row when the customer touches the list', async () => {
  const list = createRef<LongListHandle>();
  const data = ['a'];
  await render(
    <LongList ref={list} testID="list" data={data} keyExtractor={keyOf} renderItem={renderRow} />,
  );
  // Replaced on the prototype, because the inner FlatList is out of the test's reach. The mock
  // counts the scrolls without needing any measured rows.
  const scroll = jest.spyOn(FlatList.prototype, 'scrollToIndex').mockReturnValue();
  await act(() => list.current!.scrollToIndex({ index: 0 }));
  await fireEvent(screen.getByTestId('list'), 'touchStart');
  await fireEvent(screen.getByTestId('list'), 'contentSizeChange', 360, 900);
  await advanceClock(2000);
  // The one call is the immediate scroll of the request itself; a repeat after the touch would be
  // a second.
  expect(scroll).toHaveBeenCalledTimes(1);
  scroll.mockRestore();
});
