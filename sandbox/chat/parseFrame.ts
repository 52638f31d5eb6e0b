import type { RawData } from 'ws';

/** A frame that is no JSON object gives an empty record. */
export function parseFrame(frame: RawData) {
  try {
    return Object(JSON.parse(String(frame)));
  } catch {
    return {};
  }
}
