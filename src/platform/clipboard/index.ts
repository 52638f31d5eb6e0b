/** Loaded at the first copy: few shoppers need it at all. */
export const clipboard = {
  async copy(text: string): Promise<void> {
    const { setStringAsync } = await import('expo-clipboard');
    if (!(await setStringAsync(text))) throw new Error('The clipboard refused the text');
  },
};
