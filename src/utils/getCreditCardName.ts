type Range = readonly [from: number, to?: number];

interface Brand {
  name: string;
  /** The valid lengths of a card number. */
  lengths: readonly number[];
  codeLength: 3 | 4;
  /** The ranges of a card number's leading digits. */
  ranges: readonly Range[];
}

/** The accepted brands. Elo comes first because its ranges lie within those of other brands. */
const BRANDS: readonly Brand[] = [
  {
    name: 'Elo',
    lengths: [16],
    codeLength: 3,
    ranges: [
      [401178, 401179],
      [431274],
      [438935],
      [451416],
      [457393],
      [457631, 457632],
      [504175],
      [506699, 506778],
      [509000, 509999],
      [627780],
      [636297],
      [636368],
      [650031, 650033],
      [650035, 650051],
      [650405, 650439],
      [650485, 650538],
      [650541, 650598],
      [650700, 650718],
      [650720, 650727],
      [650901, 650978],
      [651652, 651679],
      [655000, 655019],
      [655021, 655058],
    ],
  },
  { name: 'Visa', lengths: [13, 16], codeLength: 3, ranges: [[4]] },
  {
    name: 'Mastercard',
    lengths: [16],
    codeLength: 3,
    ranges: [
      [51, 55],
      [2221, 2720],
    ],
  },
  { name: 'American Express', lengths: [15], codeLength: 4, ranges: [[34], [37]] },
  { name: 'Diners', lengths: [14, 16], codeLength: 3, ranges: [[300, 305], [36], [38, 39]] },
];

function begins(digits: string, [from, to = from]: Range): boolean {
  const start = Number(digits.slice(0, String(from).length));
  return start >= from && start <= to;
}

/** Needs at least four digits. */
export function brandOf(cardNumber = ''): Brand | undefined {
  const digits = cardNumber.replace(/\D/g, '');
  if (digits.length < 4) return undefined;
  return BRANDS.find(({ ranges }) => ranges.some((range) => begins(digits, range)));
}

/** The brand's display name, or '' when it is unknown. */
export const getCreditCardName = (cardNumber?: string): string => brandOf(cardNumber)?.name ?? '';
