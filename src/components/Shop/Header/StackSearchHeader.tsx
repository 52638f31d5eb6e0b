import { useRoute } from '@react-navigation/native';
import { Autocomplete } from './Autocomplete';
import { HeaderBack } from './HeaderBack';
import { HeaderRightIcons } from './HeaderRightIcons';
import { SearchBar } from './SearchBar';

interface Props {
  /** Of the screen that it heads; by itself the one that it is drawn for. */
  route?: { name: string; params?: object };
}

/** Over the search screen its field is the live one. */
export function StackSearchHeader({ route }: Props) {
  const own = useRoute();
  const heads = route ?? own;
  return (
    <SearchBar left={<HeaderBack route={heads} />} right={<HeaderRightIcons />}>
      {heads.name === 'search' ? <Autocomplete isHeader /> : undefined}
    </SearchBar>
  );
}
