import { HeaderRightIcons } from './HeaderRightIcons';
import { SearchBar } from './SearchBar';

export const CategorySearchHeader = () => <SearchBar right={<HeaderRightIcons />} />;
