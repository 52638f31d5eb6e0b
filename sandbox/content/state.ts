/** The answers that customers sent to the published forms. */
export const createContentState = () => ({
  formAnswers: [] as { formId: string; answers: Record<string, string> }[],
});

export type ContentState = ReturnType<typeof createContentState>;
