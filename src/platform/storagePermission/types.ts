/**
 * Asks for access to files where the system requires it, which is below Android 13. Resolves to
 * whether a file may be saved and opened.
 */
export type AskStoragePermission = () => Promise<boolean>;
