import { useRoute } from '@react-navigation/native';
import { HeaderBack } from './HeaderBack';
import { HeaderShareIcon } from './HeaderShareIcon';
import { SearchBar } from './SearchBar';

export function StackSearchShareHeader() {
  return (
    <SearchBar left={<HeaderBack route={useRoute()} />} right={<HeaderShareIcon margin={0} />} />
  );
}
