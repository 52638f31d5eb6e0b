import { useState } from 'react';
import { handleRequestError } from '@/components/Shared/messages';
import { isHttpError } from '@/platform/http';
import { keyboard } from '@/platform/keyboard';
import { fetchCepData } from '@/services/cep';
import { sendLog } from '@/services/sendLog';
import { type DeliveryOption, estimateShipping } from '@/services/shipping';
import { extractNumbers } from '@/utils/formatters';
import { latestOnly } from '@/utils/latestOnly';

/** "01001-000", as far as it is typed. */
export function maskPostalCode(text: string): string {
  const digits = extractNumbers(text).slice(0, 8);
  return digits.length > 5 ? `${digits.slice(0, 5)}-${digits.slice(5)}` : digits;
}

/** What the delivery of one SKU costs and how long it takes, by postal code. */
export function useShippingEstimate(skuId: string) {
  const [postalCode, setPostalCode] = useState('');
  /** Missing before the first answer. */
  const [options, setOptions] = useState<DeliveryOption[]>();
  const [isSearching, setIsSearching] = useState(false);
  const [begin] = useState(latestOnly);
  const isComplete = postalCode.length === 9;

  function reset() {
    begin();
    setIsSearching(false);
    setPostalCode('');
    setOptions(undefined);
  }

  async function search() {
    keyboard.dismiss();
    if (!isComplete || isSearching) return;
    const isWanted = begin();
    setIsSearching(true);
    // What stood there is about another code; its heading stays, so that the page doesn't jump.
    if (options) setOptions([]);
    try {
      // Only to learn whether the code exists: the platform would answer for any.
      await fetchCepData(extractNumbers(postalCode));
      const found = await estimateShipping(skuId, postalCode);
      if (!isWanted()) return;
      setOptions(found);
      setIsSearching(false);
    } catch (error) {
      sendLog(error, 'Estimativa Frete s/ orderform APP');
      if (!isWanted()) return;
      const { message } = error as Error;
      handleRequestError(isHttpError(error) ? 'Ocorreu um erro ao buscar o CEP' : message);
      reset();
    }
  }

  return {
    postalCode,
    setPostalCode: (text: string) => setPostalCode(maskPostalCode(text)),
    isComplete,
    options,
    isSearching,
    search,
    reset,
  };
}
