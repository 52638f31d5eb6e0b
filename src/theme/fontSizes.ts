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
export const scaled = (size: number): number => Math.round(size * scale);

const responsiveSize = (size: number): string => `${scaled(size)}px`;

export const fontSizes = {
  title: responsiveSize(22),
  titleIcon: responsiveSize(24),
  mediumTitleCard: responsiveSize(26),
  titleCard: responsiveSize(28),
  subtitle: responsiveSize(16),
  mediumText: responsiveSize(15),
  text: responsiveSize(14),
  smallText: responsiveSize(13),
  productSpecs: responsiveSize(12),
  reviewStarsText: responsiveSize(12),
  priceProduct: responsiveSize(32),
  auxPriceProduct: responsiveSize(16),
  button: responsiveSize(18),
  primaryPrice: responsiveSize(9),
  priceHighlight: responsiveSize(20),
  discountPrice: responsiveSize(26),
  stampText: responsiveSize(10),
  headerTitle: responsiveSize(16),
  link: responsiveSize(16),
  showCase: {
    title: responsiveSize(14),
    subtitle: responsiveSize(12),
    text: responsiveSize(11),
    percentOff: responsiveSize(9),
  },
  tabBar: { link: responsiveSize(11) },
  textBoxCentralized: { title: responsiveSize(20), text: responsiveSize(12) },
  doubleTextBox: { title: responsiveSize(20), description: responsiveSize(12) },
  productsTrail: { title: responsiveSize(20), subtitle: responsiveSize(12) },
  textBoxDescription: { text: responsiveSize(12) },
  comparativeShowcase: {
    titleShowcase: responsiveSize(12.5),
    hat: responsiveSize(16),
    title: responsiveSize(24),
    description: responsiveSize(12),
  },

  // Not scaled.
  badgeDouble: { text: '12px', large: '14px' },
  productEvaluation: {
    title: '15px',
    subtitle: '13px',
    text: '16px',
    evaluationTitle: '18px',
    counter: '11px',
    formTitle: '16px',
    formLabel: '14px',
    productModel: '12px',
  },
  questionsAndAnswers: {
    title: '18px',
    subtitle: '16px',
    text: '14px',
    button: '16px',
    answer: { text: '14px' },
  },
  cartResume: {
    title: '18px',
    subtitle: '16px',
    text: '14px',
    button: '15px',
    total: { description: '14px', value: '16px' },
  },
};
