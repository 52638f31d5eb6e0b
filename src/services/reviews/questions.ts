import { apiClient } from '../http/apiClient';
import type { CatalogProduct } from '../catalogue/products';
import { list, number, read, record, text, type ValueOf } from '../http/read';
import { environmentConstants } from '@/config/environmentConstants';
import { clock } from '@/utils/clock';
import { pathSegment } from '@/utils/pathSegment';

const { ADMIN_API } = environmentConstants;

const productQuestion = record(
  {
    Question: text,
    User: record({ Name: text }),
    Date: text,
    /** `Answer` is HTML. */
    Answers: list(record({ Answer: text })),
  },
  'Question',
);
export type ProductQuestion = ValueOf<typeof productQuestion>;

const questionPage = record(
  { Element: list(productQuestion), Pagination: record({ PageCount: number }) },
  'Element',
);

/** Pages are counted from 1. */
export async function getQuestionPage(
  productId: string,
  page: number,
): Promise<ValueOf<typeof questionPage>> {
  const url = `${ADMIN_API}/question/${pathSegment(productId)}/${page}`;
  const { data } = await apiClient.get(url);
  return read(questionPage, data);
}

/** The device's local time without a zone: "2025-03-05T14:07:09". */
function localTimestamp(): string {
  const now = new Date(clock.now());
  return new Date(now.getTime() - now.getTimezoneOffset() * 60_000).toISOString().slice(0, 19);
}

/** Resolves to whether the back end accepted the question. */
export async function postQuestion(
  product: CatalogProduct,
  { question, name, email }: { question: string; name: string; email: string },
): Promise<boolean> {
  const body = {
    Question: question,
    Date: localTimestamp(),
    User: { Name: name, Email: email },
    Product: {
      ProductId: product.productId,
      Name: product.productName,
      Url: product.link,
      Image: product.items[0]?.images?.[0]?.imageUrl,
    },
  };
  const { status } = await apiClient.post(`${ADMIN_API}/question`, body);
  return status === 201;
}
