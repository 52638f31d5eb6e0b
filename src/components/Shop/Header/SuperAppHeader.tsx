import { HEADER_LOGO_WIDTH } from './headerMetrics';
import { HeaderRightIcons } from './HeaderRightIcons';
import { SearchBar } from './SearchBar';
import { NorvLogo } from '@/components/Shared/NorvLogo';

export function SuperAppHeader() {
  return (
    <SearchBar
      left={<NorvLogo width={HEADER_LOGO_WIDTH} height={16} />}
      leftWidth={HEADER_LOGO_WIDTH}
      right={<HeaderRightIcons />}
    />
  );
}
