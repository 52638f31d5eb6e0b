/** The library loads at the first copy, to keep it out of the first bundle. */
export const clipboard = {
  async copy(text: string): Promise<void> {
    const { setStringAsync } = await import('expo-clipboard');
    if (!(await setStringAsync(text))) throw new Error('The clipboard refused the text');
  },
};
