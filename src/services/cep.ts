import { LIMIT } from './http/limits';
import { buildSettings } from '@/config/environmentConstants';
import { http } from '@/platform/http';
import { pathSegment } from '@/utils/pathSegment';

/** Fields that the lookup service omits are undefined or empty. */
export interface CepAddress {
  street?: string;
  neighborhood?: string;
  state?: string;
  city?: string;
  zipCode?: string;
}

async function getAddressRecord(url: string): Promise<Record<string, string | undefined>> {
  const { data } = await http.get(url, LIMIT);
  if (typeof data !== 'object' || !data || data.erro) throw new Error(`No address at ${url}`);
  return data;
}

async function queryViaCep(cep: string): Promise<CepAddress> {
  const found = await getAddressRecord(`${buildSettings.VIACEP_URL}/ws/${pathSegment(cep)}/json/`);
  return {
    street: found.logradouro,
    neighborhood: found.bairro,
    state: found.uf,
    city: found.localidade,
    zipCode: found.cep,
  };
}

async function queryBrasilApi(cep: string): Promise<CepAddress> {
  const found = await getAddressRecord(
    `${buildSettings.BRASILAPI_URL}/api/cep/v2/${pathSegment(cep)}`,
  );
  return {
    street: found.street,
    neighborhood: found.neighborhood,
    state: found.state,
    city: found.city,
    zipCode: found.cep,
  };
}

/** The address of a postal code, with or without its "-". */
export async function fetchCepData(cep: string): Promise<CepAddress> {
  try {
    return await queryViaCep(cep).catch(() => queryBrasilApi(cep));
  } catch {
    throw new Error('CEP não encontrado.');
  }
}

export const verifyIfExists = (cep: string): Promise<boolean> =>
  fetchCepData(cep).then(
    () => true,
    () => false,
  );
