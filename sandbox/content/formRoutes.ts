/*
 * Serves form definitions by id and stores the answers in the shared state, after checking them
 * against the same definition.
 */
import { Hono } from 'hono';
import { forms } from './data/forms.ts';
import type { ContentState } from './state.ts';

/** The forms that the editors publish, and their answers. */
export function formRoutes(state: ContentState): Hono {
  return new Hono()
    .get('/super-app/forms/:id', (c) => {
      const form = forms.find(({ id }) => id === c.req.param('id'));
      return form ? c.json(form) : c.json({ message: 'Not found' }, 404);
    })
    .post('/super-app/form-answers/:id/answers', async (c) => {
      const form = forms.find(({ id }) => id === c.req.param('id'));
      if (!form) return c.json({ message: 'Not found' }, 404);
      const answers = await c.req.json<Record<string, string>>();
      // An empty string counts as missing, just like an absent key. Only the first missing field
      // is reported.
      const missing = form.fields.find(({ field, required }) => required && !answers[field]);
      if (missing) return c.json({ message: `${missing.field} is required` }, 400);
      state.formAnswers.push({ formId: form.id, answers });
      // The id is the list's length after the push, so the first stored answer gets "1".
      return c.json({ id: String(state.formAnswers.length) }, 201);
    });
}
