import { createSendOnce, shownPart } from './createSendOnce';

const photo = (content: string) => ({ attachments: [{ name: 'image.jpg', content }] });
const text = (message: string) => ({ message, attachments: [] });
const contact = (phone: string) => ({ ...text('Oi'), phone });

type Content = ReturnType<typeof text> | ReturnType<typeof photo>;
/** Whether the request arrives, and whether the back end can be asked afterwards. */
type Step = [Content, 'received' | 'lost', 'asked' | 'offline'];

test.each<[string, Step[], boolean[], number]>([
  ['a lost response', [[text('Oi'), 'received', 'asked']], [true], 1],
  [
    'the same again, after nobody could be asked',
    [
      [text('Oi'), 'received', 'offline'],
      [text('Oi'), 'lost', 'asked'],
    ],
    [false, true],
    1,
  ],
  [
    'another photo with the same file name',
    [
      [photo('A'), 'received', 'offline'],
      [photo('B'), 'lost', 'asked'],
      [photo('B'), 'received', 'offline'],
    ],
    [false, false, false],
    2,
  ],
  [
    'other contact data, which no record shows',
    [
      [contact('1'), 'received', 'offline'],
      [contact('2'), 'lost', 'asked'],
    ],
    [false, false],
    1,
  ],
])('only exactly what was sent counts as arrived: %s', async (_case, steps, results, count) => {
  const { sendOnce } = createSendOnce<Content, boolean>();
  const received: Content[] = [];
  const outcomes: boolean[] = [];
  for (const [content, fate, lookup] of steps) {
    const sent = sendOnce(
      content,
      async () => {
        if (fate === 'received') received.push(content);
        throw new Error('Network Error');
      },
      async () => {
        if (lookup === 'offline') throw new Error('Network Error');
        return received.some((each) => shownPart(each) === shownPart(content)) || undefined;
      },
    );
    outcomes.push(await sent.catch(() => false));
  }
  expect(outcomes).toEqual(results);
  expect(received).toHaveLength(count);
});
