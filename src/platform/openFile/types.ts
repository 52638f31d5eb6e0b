interface FileToOpen {
  /** Its last part becomes the file's name; an earlier file of that name is replaced. */
  name: string;
  /** "application/pdf" and the like. */
  type: string;
  base64: string;
}

/** Writes a file to the app's cache and opens it in the device's viewer. */
export type OpenFile = (file: FileToOpen) => Promise<void>;
