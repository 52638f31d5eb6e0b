/** The Base64 contents of a local URI that a picker returned. Rejects when the file is gone. */
export type ReadAsBase64 = (uri: string) => Promise<string>;
