import { apiClient } from '../http/apiClient';
import { id, list, listInPlace, number, read, record, text, type ValueOf } from '../http/read';
import { environmentConstants } from '@/config/environmentConstants';
import { pathSegment } from '@/utils/pathSegment';

const insurancePlan = record(
  {
    id,
    label: text,
    price: number,
    /** In years. */
    periodOfCover: id,
  },
  'id',
  'price',
  'periodOfCover',
);
export type InsurancePlan = ValueOf<typeof insurancePlan>;

const riskType = record(
  {
    /** "EW" is the extended warranty itself. */
    code: text,
    label: text,
    benefits: list(record({ id, label: text }, 'label')),
    /** Only the first entry is offered. */
    insuranceTypes: listInPlace(record({ insurances: list(insurancePlan) }), {}),
  },
  'code',
);
export type RiskType = ValueOf<typeof riskType>;

/** The insurer's offer for a line of the cart. Amounts are in cents. */
const insuredItem = record(
  {
    /** The SKU of the line that can be insured. */
    id: text,
    productId: text,
    riskTypes: list(riskType),
  },
  'id',
  'productId',
  'riskTypes',
);
export type InsuredItem = ValueOf<typeof insuredItem>;

const response = record({ insuranceConfiguration: record({ items: list(insuredItem) }) });

/** The attachment of a warranty line: its plan and the line that it insures. */
export interface InsuranceAttachment {
  assurantInsuranceId: string | number;
  /** The SKU of the insured line. */
  dealerItemId: string;
  dealerItemName: string;
  insuranceLabel: string;
  periodOfCover: string | number;
  price: number;
  productCode: string;
  manufacturerWarrantyPeriod: string;
}

/** The plans of a risk type, in the order in which the modal counts them. */
export const plansOf = (riskType?: RiskType): InsurancePlan[] =>
  riskType?.insuranceTypes?.[0]?.insurances ?? [];

/** The lines of a cart that can be insured. */
export async function getInsurances(orderFormId: string): Promise<InsuredItem[]> {
  const url = `${environmentConstants.ADMIN_API}/insurances/${pathSegment(orderFormId)}`;
  const { data } = await apiClient.get(url);
  return read(response, data).insuranceConfiguration?.items ?? [];
}
