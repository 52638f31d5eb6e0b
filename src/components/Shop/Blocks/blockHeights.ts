// The heights of full-width pictures, from the window width. The artwork is 1080 pixels wide.

const atRatio = (artworkHeight: number) => (width: number) =>
  Math.ceil((width * artworkHeight) / 1080);

export const getCustomHeaderHeight = atRatio(740);
export const getFamilyAboutHeaderHeight = atRatio(706);
export const getHomeBannerHeight = atRatio(1144);

export const getSingleImageHeight = (width: number, size?: string) =>
  atRatio(size === 'P' ? 232 : size === 'M' ? 464 : 1142)(width);

export const getVideoHeight = (width: number) => Math.ceil((width * 9) / 16);

/** A promotional banner's width over its height, by the block's `size`. */
const PROMOTIONAL_BANNER_ASPECT_RATIO: Record<string, number> = {
  extra_large: 1080 / 1283,
  large: 1,
  medium: 240 / 181,
  small: 320 / 161,
  extra_small: 5,
};

/** A promotional banner's height; 0 for an unknown size. */
export const getBannerHeight = (width: number, size = ''): number =>
  width / (PROMOTIONAL_BANNER_ASPECT_RATIO[size] ?? NaN) || 0;
