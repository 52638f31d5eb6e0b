/** The typeface in its four weights, each a family of its own: a style picks one by its role. */
const families = {
  light: 'Figtree-Light',
  regular: 'Figtree-Regular',
  semibold: 'Figtree-SemiBold',
  bold: 'Figtree-Bold',
};

export const fonts = {
  ...families,
  heading: families.bold,
  text: families.regular,
  complement: families.regular,
  mono: families.regular,
};
