import { useRoute } from '@react-navigation/native';
import { Autocomplete } from './Autocomplete';
import { HeaderBack } from './HeaderBack';
import { HeaderRightIcons } from './HeaderRightIcons';
import { SearchBar } from './SearchBar';

interface Props {
  /** The screen's route name; defaults to the current route. */
  route?: { name: string; params?: object };
}

/** The header with a search field, which is editable only on the search screen. */
export function StackSearchHeader({ route }: Props) {
  const own = useRoute();
  const screenRoute = route ?? own;
  return (
    <SearchBar left={<HeaderBack route={screenRoute} />} right={<HeaderRightIcons />}>
      {screenRoute.name === 'search' ? <Autocomplete isHeader /> : undefined}
    </SearchBar>
  );
}
