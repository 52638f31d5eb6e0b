/*
 * Checks order, unsubscribing and separation by event name on the shared `events` object.
 */
import { events } from './events';

test('listeners run synchronously and in order until they unsubscribe', () => {
  const heard: string[] = [];
  const leave = events.on('saved', () => {
    heard.push('first');
    // Leaving during an emit replaces the stored array, so the running loop over the old one still
    // reaches "second".
    leave();
  });
  const leaveSecond = events.on('saved', () => heard.push('second'));
  events.on('lost', () => heard.push('other'));

  events.emit('saved');
  expect(heard).toEqual(['first', 'second']);
  events.emit('saved');
  leaveSecond();
  events.emit('saved');
  expect(heard).toEqual(['first', 'second', 'second']);
});
