/** What stands before a video's id in the addresses that the video service gives out. */
const MARKERS = /vi\/|v=|\/v\/|youtu\.be\/|\/embed\/|\/shorts\//;

/** The id of the video that an address names; a text without any of the marks is the id itself. */
export function getYoutubeID(url: string): string {
  const [, afterMark] = url.split(MARKERS);
  return afterMark === undefined ? url : /^[\w-]*/.exec(afterMark)![0];
}
