export interface FileToOpen {
  /** Its last part becomes the file's name; an earlier file of that name is replaced. */
  name: string;
  /** "application/pdf" and the like. */
  type: string;
  base64: string;
}

/** Keeps a file in the app's cache and hands it to the app that shows such files. */
export type OpenFile = (file: FileToOpen) => Promise<void>;
