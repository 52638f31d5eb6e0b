// The heights of full-width pictures, from the window width. The artwork is 1080 pixels wide.

const atRatio = (artworkHeight: number) => (width: number) =>
  Math.ceil((width * artworkHeight) / 1080);

export const getCustomHeaderHeight = atRatio(740);
export const getFamilyAboutHeaderHeight = atRatio(706);
export const getHomeBannerHeight = atRatio(1144);

export const getSingleImageHeight = (width: number, size?: string) =>
  atRatio(size === 'P' ? 232 : size === 'M' ? 464 : 1142)(width);

export const getVideoHeight = (width: number) => Math.ceil((width * 9) / 16);
