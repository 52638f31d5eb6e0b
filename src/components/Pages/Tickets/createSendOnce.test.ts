/*
 * Plays sequences of sends against a simulated back end and checks what the sender is told and how
 * many requests really arrived. Each step fixes the content, the fate of the request and whether
 * the back end can be asked afterwards. All steps of a case share one `createSendOnce`, because
 * what matters is how an earlier attempt affects the next. The count reveals duplicates that the
 * outcomes alone would not show.
 */
import { AxiosError } from 'axios';
import { advanceTime } from '../../../../test/clock';
import { createSendOnce, OutcomeUnknownError, shownPart } from './createSendOnce';

/**
 * The file name is always the same, so two photos differ only in content, which `shownPart` leaves
 * out.
 */
const photo = (content: string) => ({ attachments: [{ name: 'image.jpg', content }] });
const text = (message: string) => ({ message, attachments: [] });
const contact = (phone: string) => ({ ...text('Oi'), phone });

type Content = ReturnType<typeof text> | ReturnType<typeof photo>;
/** What happens to the request, and whether the back end can be asked afterwards. */
type Step = [
  Content,
  'received' | 'lost' | 'late' | 'refused',
  'asked' | 'asked early' | 'offline',
];
type Outcome = 'arrived' | 'failed' | 'unknown';

// In 'the same again', the first request arrives but its outcome is unknown. The second step finds
// it before sending, so it reports 'arrived' and the count stays 1.
test.each<[string, Step[], Outcome[], number]>([
  ['a lost response', [[text('Oi'), 'received', 'asked']], ['arrived'], 1],
  [
    'a response that is lost before reads show the change',
    [[text('Oi'), 'received', 'asked early']],
    ['arrived'],
    1,
  ],
  ['a lost request', [[text('Oi'), 'lost', 'asked']], ['failed'], 0],
  ['a refusal', [[text('Oi'), 'refused', 'offline']], ['failed'], 0],
  [
    'a request that arrives after its time limit',
    [
      [text('Oi'), 'late', 'asked'],
      [text('Oi'), 'refused', 'asked'],
    ],
    ['unknown', 'arrived'],
    1,
  ],
  [
    'the same again, after nobody could be asked',
    [
      [text('Oi'), 'received', 'offline'],
      [text('Oi'), 'lost', 'asked'],
    ],
    ['unknown', 'arrived'],
    1,
  ],
  [
    'another photo with the same file name',
    [
      [photo('A'), 'received', 'offline'],
      [photo('B'), 'lost', 'asked'],
      [photo('B'), 'received', 'offline'],
    ],
    ['unknown', 'unknown', 'unknown'],
    2,
  ],
  [
    'other contact data, which no record shows',
    [
      [contact('1'), 'received', 'offline'],
      [contact('2'), 'lost', 'asked'],
    ],
    ['unknown', 'unknown'],
    1,
  ],
])('only exactly what was sent counts as arrived: %s', async (_case, steps, results, count) => {
  const { sendOnce } = createSendOnce<Content, Outcome, undefined>();
  const received: Content[] = [];
  const late: Content[] = [];
  const outcomes: Outcome[] = [];
  for (const [content, fate, lookup] of steps) {
    // A request that timed out in the previous step arrives now, before the next send. `splice`
    // also empties the list, so it arrives only once.
    received.push(...late.splice(0));
    let checks = 0;
    const sent = sendOnce(
      content,
      undefined,
      async () => {
        if (fate === 'refused') throw new Error('400');
        if (fate === 'received') received.push(content);
        if (fate === 'late') {
          late.push(content);
          throw new AxiosError('timeout of 30000ms exceeded', 'ECONNABORTED');
        }
        // Reached for 'received' as well as 'lost': the sender sees the same error in both cases
        // and has to ask.
        throw new AxiosError('Network Error');
      },
      async () => {
        if (lookup === 'offline') throw new Error('Network Error');
        checks += 1;
        // The first two lookups find nothing and the third can, so the sender has to ask
        // repeatedly.
        if (lookup === 'asked early' && checks < 3) return undefined;
        const isFound = received.some((each) => shownPart(each) === shownPart(content));
        return isFound ? 'arrived' : undefined;
      },
    );
    const failureOf = (error: unknown) =>
      error instanceof OutcomeUnknownError ? 'unknown' : 'failed';
    // The handler is attached before time moves on, so a rejection during the wait is already
    // caught.
    const outcome = sent.catch(failureOf);
    await advanceTime(3000);
    outcomes.push(await outcome);
  }
  expect(outcomes).toEqual(results);
  expect(received).toHaveLength(count);
});
