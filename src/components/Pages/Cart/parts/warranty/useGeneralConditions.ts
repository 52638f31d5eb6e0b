import { pdf } from '@/platform/pdf';
import { useLoad } from '@/stores/useLoad';
import { printError } from '@/utils/printError';

/** The URI of the insurer's general conditions, once the bundled PDF has been copied. */
export const useGeneralConditions = (): string | undefined =>
  useLoad(() => pdf.copyBundledPdf(require('@/assets/assurant.pdf'), 'assurant.pdf'), [], {
    onError: (error) => printError('Error preparing the general conditions:', error),
  }).data;
