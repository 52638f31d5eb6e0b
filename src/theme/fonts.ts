/** Each of the four weights is a separate font family. */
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
