import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { renderNatively, tap } from '../../../test/fabric';
import { secondTap } from '.';

jest.unmock('react-native/Libraries/Components/View/View');
jest.unmock('react-native/Libraries/Components/View/ViewNativeComponent');
jest.unmock('react-native/Libraries/NativeComponent/NativeComponentRegistry');

let pressed: string[];
let screen: string;

/** The first press on "delete 1" removes it; each press on "plus" replaces its icon. */
function Cart() {
  const [rootProps] = useState(() => secondTap.rootProps(() => screen));
  const [, render] = useState(0);
  const button = (name: string) => (
    <Pressable
      key={name}
      onPress={() => {
        pressed.push(name);
        render(pressed.length);
        if (name === 'open') screen = 'details';
      }}
    >
      <View key={pressed.length} nativeID={name} />
    </Pressable>
  );
  return (
    <View {...rootProps}>
      {!pressed.includes('delete 1') && button('delete 1')}
      {['delete 2', 'plus', 'open'].map(button)}
    </View>
  );
}

test.each<[string, [button: string, y: number, ms: number][], string[]]>([
  [
    'the row that moves up is not pressed until the taps pause',
    [
      ['delete 1', 100, 0],
      ['delete 2', 110, 200],
      ['delete 2', 105, 500],
      ['delete 2', 100, 1000],
    ],
    ['delete 1', 'delete 2'],
  ],
  [
    'quick taps in different places count',
    [
      ['delete 1', 100, 0],
      ['delete 2', 150, 100],
      ['plus', 200, 200],
    ],
    ['delete 1', 'delete 2', 'plus'],
  ],
  [
    'quick taps on one button count, although its icon changes',
    [
      ['plus', 100, 0],
      ['plus', 110, 100],
      ['plus', 105, 200],
    ],
    ['plus', 'plus', 'plus'],
  ],
  [
    'a button that opened another screen is not pressed again',
    [
      ['open', 100, 0],
      ['open', 100, 200],
    ],
    ['open'],
  ],
])('%s', async (title, taps, expected) => {
  pressed = [];
  screen = 'cart';
  await renderNatively(<Cart key={title} />);
  for (const [button, y, ms] of taps) await tap(button, { x: 50, y, ms });
  expect(pressed).toEqual(expected);
});
