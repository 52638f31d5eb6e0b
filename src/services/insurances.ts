import { apiClient } from './http/apiClient';
import { environmentConstants } from '@/config/environmentConstants';
import { pathSegment } from '@/utils/pathSegment';

/** The insurer's offers for a cart's lines. Amounts are in cents. */
export interface InsuranceOffer {
  insuranceConfiguration?: { items?: InsuredItem[] };
}

export interface InsuredItem {
  /** The SKU of the line that can be insured. */
  id: string;
  productId: string;
  riskTypes: RiskType[];
}

export interface RiskType {
  /** "EW" is the extended warranty itself. */
  code: string;
  label: string;
  benefits?: { id: string | number; label: string }[];
  insuranceTypes?: { insurances?: InsurancePlan[] }[];
}

export interface InsurancePlan {
  id: string | number;
  label?: string;
  price: number;
  /** In years. */
  periodOfCover: string | number;
}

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

/** Returns `{}` when there are no offers or the request fails. */
export async function getInsurances(orderFormId: string): Promise<InsuranceOffer> {
  try {
    const url = `${environmentConstants.ADMIN_API}/insurances/${pathSegment(orderFormId)}`;
    const { data } = await apiClient.get<InsuranceOffer>(url);
    return data || {};
  } catch {
    return {};
  }
}
