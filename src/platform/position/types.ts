export interface Coordinates {
  latitude: number;
  longitude: number;
}

/** Why the app wants to know, for a shopper who refused it once. */
export interface Explanation {
  title: string;
  text: string;
  allow: string;
  refuse: string;
}

export interface Position {
  /** Asks for the precise position. A browser asks in its own words. */
  askPermission(explanation: Explanation): Promise<boolean>;
  /** A rough position within the time, or null. Never asks for permission. */
  current(timeout: number): Promise<Coordinates | null>;
}
