/** The device's store takes letters, digits, ".", "-" and "_" only: "@" becomes "_40_". */
export const safeKey = (key: string) =>
  key.replace(/[^A-Za-z0-9.-]/g, (sign) => `_${sign.charCodeAt(0).toString(16)}_`);
