import { cleanList, cleanRecord, rejectHtml } from './cleanResponse';
import { apiClient } from './http/apiClient';
import { environmentConstants } from '@/config/environmentConstants';
import { pathSegment } from '@/utils/pathSegment';

const { ADMIN_API } = environmentConstants;

export interface FormField {
  /** The key of the answer. It also decides the validation rule and the text filter. */
  field: string;
  title?: string;
  /** Decides the input: "text_area", "phone_number", "email", or anything else for one line. */
  type?: string;
  required?: boolean;
}

/** A form that the shop's editors publish. */
export interface DynamicForm {
  title?: string;
  description?: string;
  image_url?: string;
  fields: FormField[];
}

export async function getForm(formId: string): Promise<DynamicForm> {
  const { data } = await apiClient.get(`${ADMIN_API}/super-app/forms/${pathSegment(formId)}`);
  const form = cleanRecord<DynamicForm>(data);
  return { ...form, fields: cleanList<FormField>(form.fields, 'field') };
}

export async function sendFormAnswers(formId: string, answers: Record<string, string>) {
  rejectHtml(
    await apiClient.post(
      `${ADMIN_API}/super-app/form-answers/${pathSegment(formId)}/answers`,
      answers,
    ),
  );
}
