import { cleanRecord, recordsWith } from './cleanResponse';
import { apiClient } from './http/apiClient';
import type { CatalogProduct } from './products';
import { environmentConstants } from '@/config/environmentConstants';
import { clock } from '@/utils/clock';
import { pathSegment } from '@/utils/pathSegment';

const { ADMIN_API } = environmentConstants;

export interface ProductQuestion {
  Question: string;
  User?: { Name?: string };
  Date?: string;
  /** `Answer` is HTML. */
  Answers?: { Answer?: string }[];
}

export interface ProductQuestionPage {
  Element: ProductQuestion[];
  Pagination: { PageCount?: number };
}

/** Pages are counted from 1. */
export async function getQuestionPage(
  productId: string,
  page: number,
): Promise<ProductQuestionPage> {
  const url = `${ADMIN_API}/question/${pathSegment(productId)}/${page}`;
  const { data } = await apiClient.get(url);
  const { Element, Pagination } = cleanRecord<Partial<ProductQuestionPage>>(data);
  if (!Array.isArray(Element) || !Pagination)
    throw new Error('The response is not a page of questions');
  return { Element: recordsWith(Element, 'Question'), Pagination };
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
