import { useEffect, useState } from 'react';
import { pdf } from '@/platform/pdf';

/** Where the insurer's general conditions can be shown from, once they are there. */
export function useGeneralConditions(): string | undefined {
  const [source, setSource] = useState<string>();
  useEffect(() => {
    pdf
      .copyBundledPdf(require('@/assets/assurant.pdf'), 'assurant.pdf')
      .then(setSource)
      .catch((error) => console.warn('Error preparing the general conditions:', String(error)));
  }, []);
  return source;
}
