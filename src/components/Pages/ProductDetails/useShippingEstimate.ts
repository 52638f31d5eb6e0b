import { handleRequestError } from '@/components/Shared/messages';
import { isHttpError } from '@/platform/http';
import { keyboard } from '@/platform/keyboard';
import { fetchCepData } from '@/services/cep/cep';
import { sendLog } from '@/services/admin/sendLog';
import { type EstimatedOption, estimateShipping } from '@/services/checkout/shippingEstimate';
import { useCustomerState } from '@/stores/useCustomerState';
import { useLoad } from '@/stores/useLoad';
import { extractNumbers } from '@/utils/formatters';

/** Formats partial input as "01001-000". */
export function maskPostalCode(text: string): string {
  const digits = extractNumbers(text).slice(0, 8);
  return digits.length > 5 ? `${digits.slice(0, 5)}-${digits.slice(5)}` : digits;
}

async function estimate(skuId: string, postalCode: string): Promise<EstimatedOption[]> {
  try {
    // Checks that the postal code exists: the shipping simulation accepts any.
    await fetchCepData(extractNumbers(postalCode));
    return await estimateShipping(skuId, postalCode);
  } catch (error) {
    sendLog(error, 'Estimativa Frete s/ orderform APP');
    throw error;
  }
}

/** The delivery prices and times of one SKU for a postal code. */
export function useShippingEstimate(skuId: string) {
  const [postalCode, setPostalCode] = useCustomerState('');
  const [query, setQuery] = useCustomerState<{ postalCode: string; hadOptions: boolean }>();
  const { data, isLoading: isSearching } = useLoad(
    query && (() => estimate(skuId, query.postalCode)),
    [query],
    {
      onError(error) {
        const { message } = error as Error;
        handleRequestError(isHttpError(error) ? 'Ocorreu um erro ao buscar o CEP' : message);
        reset();
      },
    },
  );
  const options = data ?? (query?.hadOptions ? [] : undefined);
  const isComplete = postalCode.length === 9;

  function reset() {
    setQuery(undefined);
    setPostalCode('');
  }

  function search() {
    keyboard.dismiss();
    if (isComplete && !isSearching) setQuery({ postalCode, hadOptions: Boolean(options) });
  }

  return {
    postalCode,
    setPostalCode: (text: string) => setPostalCode(maskPostalCode(text)),
    isComplete,
    /** Undefined before the first response. Empty during a later search, so the heading stays. */
    options,
    isSearching,
    search,
    reset,
  };
}
