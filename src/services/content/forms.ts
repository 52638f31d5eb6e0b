import { apiClient } from '../http/apiClient';
import { rejectHtml } from '../http/rejectHtml';
import { flag, list, read, record, text, type ValueOf } from '../http/read';
import { environmentConstants } from '@/config/environmentConstants';
import { pathSegment } from '@/utils/pathSegment';

const { ADMIN_API } = environmentConstants;

const formField = record(
  {
    /** The key of the answer. It also decides the validation rule and the text filter. */
    field: text,
    title: text,
    /** Decides the input: "text_area", "phone_number", "email", or anything else for one line. */
    type: text,
    required: flag,
  },
  'field',
);
export type FormField = ValueOf<typeof formField>;

/** A form that the shop's editors publish. */
const dynamicForm = record(
  { title: text, description: text, image_url: text, fields: list(formField) },
  'fields',
);
export type DynamicForm = ValueOf<typeof dynamicForm>;

export async function getForm(formId: string): Promise<DynamicForm> {
  const { data } = await apiClient.get(`${ADMIN_API}/super-app/forms/${pathSegment(formId)}`);
  return read(dynamicForm, data);
}

export async function sendFormAnswers(formId: string, answers: Record<string, string>) {
  rejectHtml(
    await apiClient.post(
      `${ADMIN_API}/super-app/form-answers/${pathSegment(formId)}/answers`,
      answers,
    ),
  );
}
