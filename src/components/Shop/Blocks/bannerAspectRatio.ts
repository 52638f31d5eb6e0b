/** Width over height, by the block's `size`. */
const PROMOTIONAL_BANNER_ASPECT_RATIO: Record<string, number> = {
  extra_large: 1080 / 1283,
  large: 1,
  medium: 240 / 181,
  small: 320 / 161,
  extra_small: 5,
};

const getBannerAspectRatio = (size = ''): number | undefined =>
  PROMOTIONAL_BANNER_ASPECT_RATIO[size];

/** 0 for an unknown size. */
export const getBannerHeight = (width: number, size?: string): number =>
  width / (getBannerAspectRatio(size) ?? NaN) || 0;
