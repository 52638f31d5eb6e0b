import { Dimensions, StatusBar } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

/** The window height, without the status bar, that the designs assume. */
const REFERENCE_LENGTH = 680;

// Read once: the sizes don't change when the window rotates.
const { width, height } = Dimensions.get('window');
// iOS reports the status bar's height only as the top inset; a browser has no status bar.
const statusBar = StatusBar.currentHeight ?? initialWindowMetrics?.insets.top ?? 0;
const length = width > height ? width : height - statusBar;
// A zoomed browser has a small window, in which the text must not shrink.
const scale = Math.max(1, length / REFERENCE_LENGTH);

/** Scales a size from the designs to this window. It never gets smaller than designed. */
const inWindow = (size: number): number => Math.round(size * scale);

/** The sizes of texts by role, in points. Most of them grow with the window. */
export const fontSizes = {
  tiny: inWindow(9),
  note: inWindow(11),
  caption: inWindow(12),
  largeText: inWindow(17),
  heading: inWindow(18),
  largeHeading: inWindow(19),
  sectionTitle: inWindow(20),
  display: inWindow(40),
  title: inWindow(22),
  mediumTitleCard: inWindow(26),
  titleCard: inWindow(28),
  subtitle: inWindow(16),
  mediumText: inWindow(15),
  text: inWindow(14),
  smallText: inWindow(13),
  reviewStarsText: inWindow(12),
  priceProduct: inWindow(32),
  button: inWindow(18),
  priceHighlight: inWindow(20),
  headerTitle: inWindow(16),
  showCase: {
    title: inWindow(14),
    text: inWindow(11),
    percentOff: inWindow(9),
  },
  textBoxCentralized: { title: inWindow(20), text: inWindow(12) },
  productsTrail: { title: inWindow(20), subtitle: inWindow(12) },
  textBoxDescription: { text: inWindow(12) },
  comparativeShowcase: {
    titleShowcase: inWindow(12.5),
    hat: inWindow(16),
    title: inWindow(24),
    description: inWindow(12),
  },

  // These are the same in every window.
  fixed: {
    micro: 8,
    mini: 10,
    note: 11,
    caption: 12,
    smallText: 13,
    text: 14,
    mediumText: 15,
    subtitle: 16,
    largeText: 17,
    heading: 18,
    largeHeading: 19,
    sectionTitle: 20,
    title: 22,
    largeTitle: 24,
    headline: 26,
    display: 40,
    largeDisplay: 44,
    hugeDisplay: 48,
  },
  badgeDouble: { text: 12, large: 14 },
  productEvaluation: {
    title: 15,
    formTitle: 16,
    formLabel: 14,
    productModel: 12,
  },
  questionsAndAnswers: {
    title: 18,
    subtitle: 16,
  },
  cartResume: {
    title: 18,
    text: 14,
  },
};

const LENGTHS = [
  1.5, 3, 4, 8, 11, 12, 14, 15, 16, 18, 20, 22, 24, 25, 28, 32, 36, 38, 40, 44, 48, 50, 52, 56, 70,
  90, 96, 100, 120, 130, 140, 200, 280, 300, 380, 420, 540,
] as const;

export type Length = (typeof LENGTHS)[number];

/** The lengths that grow with the window, by their length in the designs. */
export const lengths = Object.fromEntries(
  LENGTHS.map((length) => [length, inWindow(length)]),
) as Record<Length, number>;
