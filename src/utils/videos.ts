/** The markers that precede the id in the video service's URLs. */
const MARKERS = /vi\/|v=|\/v\/|youtu\.be\/|\/embed\/|\/shorts\//;

/** Extracts the video id from a URL. A string without any marker is taken as the id. */
export function getYoutubeID(url: string): string {
  const [, afterMark] = url.split(MARKERS);
  return afterMark === undefined ? url : /^[\w-]*/.exec(afterMark)![0];
}
