export interface Coordinates {
  latitude: number;
  longitude: number;
}

/** The rationale shown to a customer who denied the permission once. */
export interface Explanation {
  title: string;
  text: string;
  allow: string;
  refuse: string;
}

export interface Position {
  /** Asks for the precise-location permission. A browser does not show the explanation. */
  askPermission(explanation: Explanation): Promise<boolean>;
  /** A coarse position within `timeout` milliseconds, or null. Never asks for permission. */
  current(timeout: number): Promise<Coordinates | null>;
}
