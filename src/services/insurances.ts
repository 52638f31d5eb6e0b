import { cleanRecord, recordsWith } from './cleanResponse';
import { apiClient } from './http/apiClient';
import { environmentConstants } from '@/config/environmentConstants';
import { pathSegment } from '@/utils/pathSegment';

/** The insurer's offer for a line of the cart. Amounts are in cents. */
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

const cleanRiskType = (riskType: RiskType): RiskType => ({
  ...riskType,
  benefits: recordsWith(riskType.benefits, 'label'),
  insuranceTypes: [{ insurances: recordsWith(plansOf(riskType), 'id', 'price') }],
});

/** The lines of a cart that can be insured; empty when the request fails. */
export async function getInsurances(orderFormId: string): Promise<InsuredItem[]> {
  try {
    const url = `${environmentConstants.ADMIN_API}/insurances/${pathSegment(orderFormId)}`;
    const { data } = await apiClient.get(url);
    const { insuranceConfiguration } = cleanRecord<{
      insuranceConfiguration?: { items?: InsuredItem[] };
    }>(data);
    return recordsWith(insuranceConfiguration?.items, 'id', 'productId').map((item) => ({
      ...item,
      riskTypes: recordsWith(item.riskTypes, 'code').map(cleanRiskType),
    }));
  } catch {
    return [];
  }
}
