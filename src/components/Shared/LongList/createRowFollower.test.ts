/*
 * Drives the row follower with a mock scroll and a controlled clock, without rendering a list.
 */
import { advanceTime } from '../../../../test/clock';
import { createRowFollower } from './createRowFollower';

test('scrolls to the row again when the content above it loads late, until the customer scrolls', async () => {
  const scroll = jest.fn();
  const { follow, contentChanged, scrolled } = createRowFollower();
  const scrollsAfter = async (event: () => void) => {
    // Lets the follower's own repeats finish first, so that a later call can only come from the
    // event.
    await advanceTime(2000);
    scroll.mockClear();
    event();
    await advanceTime(1000);
    return scroll.mock.calls.length > 0;
  };
  follow(scroll);
  const lateContent = () => {
    contentChanged();
    // Comes while the follower is moving, so it doesn't count as the customer's scroll.
    scrolled();
  };
  expect(await scrollsAfter(lateContent)).toBe(true);
  expect(await scrollsAfter(() => {})).toBe(false);
  // At rest, the same call ends the following.
  scrolled();
  expect(await scrollsAfter(lateContent)).toBe(false);
});
