import { useHome } from '@/stores/useHome';
import { colors } from '@/theme/colors';

/** The form's colours follow the home's theme. */
export const usePalette = () =>
  useHome(({ homeObj }) =>
    homeObj.theme === 'dark' ? colors.newProtocol.dark : colors.newProtocol,
  );
