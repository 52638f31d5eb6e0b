/*
 * Builds the option objects that tell React Navigation's stacks which bar and which transition to
 * use. Some presets replace the whole bar through `header`; others fill the left, title or right
 * slot of the default header and take their colours from the stack's defaults. Presets are
 * combined by spreading, so for a key set twice the last one wins. The merge is shallow: a preset
 * with its own `headerStyle` drops the stack's `headerStyle` entirely instead of adding to it.
 * Presets that depend on a text or a callback are functions that return a new object for each
 * call.
 */
import type { StackNavigationOptions } from '@react-navigation/stack';
import { FadeFromRightAndroid, ScaleFromCenterAndroid } from './navigators';
import { Autocomplete } from '@/components/Shop/Header/Autocomplete';
import { BackIcon } from '@/components/Shop/Header/BackIcon';
import { CategorySearchHeader } from '@/components/Shop/Header/CategorySearchHeader';
import { ComparisonHeader } from '@/components/Shop/Header/ComparisonHeader';
import { HeaderRightIcons } from '@/components/Shop/Header/HeaderRightIcons';
import {
  HeaderLogoSearchFilter,
  HeaderRedirectSearch,
  HeaderSearchShare,
} from '@/components/Shop/Header/HeaderRedirectSearch';
import { HeaderShareIcon } from '@/components/Shop/Header/HeaderShareIcon';
import { HeaderTextCenter } from '@/components/Shop/Header/HeaderTextCenter';
import { HeaderTextLeft } from '@/components/Shop/Header/HeaderTextLeft';
import { LeftContainer } from '@/components/Shop/Header/LeftContainer';
import { NorvLogo } from '@/components/Shared/NorvLogo';
import { SearchLinkIcon } from '@/components/Shop/Header/SearchLinkIcon';
import { StackSearchHeader } from '@/components/Shop/Header/StackSearchHeader';
import { StackSearchShareHeader } from '@/components/Shop/Header/StackSearchShareHeader';
import { SuperAppHeader } from '@/components/Shop/Header/SuperAppHeader';
import { SupportHeader } from '@/components/Shop/Header/SupportHeader';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/**
 * Three properties are needed to remove the bar's edge: `elevation` is the shadow on Android,
 * `shadowOpacity` the one on iOS, and `borderBottomWidth` the hairline. As `headerStyle` is
 * replaced whole, this also removes the primary colour that `navigationOptionsStyle` gives the
 * bar.
 */
const CLEAR_BAR: StackNavigationOptions = {
  headerStyle: {
    backgroundColor: 'transparent',
    elevation: 0,
    shadowOpacity: 0,
    borderBottomWidth: 0,
  },
};

/**
 * The flags come after the spread so that they win over the preset. They turn off the swipe back
 * and the dimming of the card underneath.
 */
const SCALE: StackNavigationOptions = {
  ...ScaleFromCenterAndroid,
  gestureEnabled: false,
  cardOverlayEnabled: false,
};

/**
 * The counterpart of `SCALE`: here the customer can swipe back, and the overlay dims the card
 * underneath during the move.
 */
const FADE: StackNavigationOptions = {
  ...FadeFromRightAndroid,
  gestureEnabled: true,
  cardOverlayEnabled: true,
};

// Default options of a stack or group.

/** The tint equals the background to hide the default back button; screens set their own. */
export const navigationOptionsStyle: StackNavigationOptions = {
  headerTitleAlign: 'center',
  headerStyle: { backgroundColor: colors.primaryColor },
  headerTintColor: colors.primaryColor,
  headerTitleStyle: {
    fontSize: fontSizes.subtitle,
    fontFamily: fonts.bold,
    // The font file is already bold. With a bold weight, Android falls back to the system font.
    fontWeight: 'normal',
    color: colors.white,
    textAlign: 'center',
  },
};

/**
 * Sets both the bar and the transition. A screen that adds only `navigationTitle` keeps the bar's
 * colour and the scaling, because its options replace no other key.
 */
export const stackNavigatorScreenOptions: StackNavigationOptions = {
  ...navigationOptionsStyle,
  ...SCALE,
};

/**
 * Carries a transition but no bar style, so the look of the bar is left to the options of the
 * screens.
 */
export const supportStackScreenOptions = FADE;

/**
 * A transparent header floats over the screen and takes no space in the layout, so the content
 * starts beneath it and must leave its own room at the top.
 */
export const navigationOptionsWithBack: StackNavigationOptions = {
  headerTitle: '',
  headerTransparent: true,
};

// Custom headers.

export const navigationRedirectSuperAppSearchBarWithLogo: StackNavigationOptions = {
  ...CLEAR_BAR,
  // With `header` set, React Navigation draws none of its own title, left or right elements. The
  // props it passes to this function are dropped, so the component must get the route and
  // navigation by itself.
  header: () => <SuperAppHeader />,
};

export const navigationRedirectSearchBarWithoutShare: StackNavigationOptions = {
  ...CLEAR_BAR,
  header: () => <CategorySearchHeader />,
};

/**
 * `productDetailsStackScreenOptions` spreads this object, so a change here also reaches the
 * product details.
 */
export const navigationStackSearchWithBack: StackNavigationOptions = {
  ...CLEAR_BAR,
  header: () => <StackSearchHeader />,
};

/**
 * Needs no title style from `navigationOptionsStyle`, since the custom header replaces the default
 * title.
 */
export const productDetailsStackScreenOptions: StackNavigationOptions = {
  ...navigationStackSearchWithBack,
  ...SCALE,
};

export const navigationStackSearchShareWithBack: StackNavigationOptions = {
  ...CLEAR_BAR,
  header: () => <StackSearchShareHeader />,
};

export const navigationComparisonHeader: StackNavigationOptions = {
  ...CLEAR_BAR,
  header: () => <ComparisonHeader title="Comparação de produtos" />,
};

/**
 * `showBack` falls back to true only when it is left out or undefined. To hide the button without
 * giving a handler, pass undefined in between: `navigationSupportHeader('Ajuda', undefined,
 * false)`.
 */
export const navigationSupportHeader = (
  title: string,
  onBack?: () => void,
  showBack = true,
): StackNavigationOptions => ({
  ...CLEAR_BAR,
  header: () => <SupportHeader title={title} onBack={onBack} showBack={showBack} />,
});

// Elements of React Navigation's default header.

export const navigationLogo: StackNavigationOptions = {
  // Filling `headerLeft` also takes the place of the default back button.
  headerLeft: () => <LeftContainer />,
  headerTitle: () => <NorvLogo width={70} height={70} />,
};

export const navigationOptionsWithSuperAppSearch: StackNavigationOptions = {
  headerTitle: '',
  headerRight: () => <SearchLinkIcon />,
  headerTransparent: true,
  // Replaces the stack's opaque colour, and keeps the white icons visible on light content.
  headerStyle: { backgroundColor: 'rgba(0, 0, 0, 0.3)' },
};

/**
 * The title is a component, so the stack's `headerTitleStyle`, which React Navigation passes as a
 * prop, is ignored here. Font and colour are up to `HeaderTextCenter`.
 */
export const navigationTitle = (text: string): StackNavigationOptions => ({
  headerTitle: () => <HeaderTextCenter>{text}</HeaderTextCenter>,
});

/**
 * The text occupies the left slot, so this can't be combined with `navigationBack`: both set
 * `headerLeft`, and the one spread last would win. `navigationTitle` uses another slot and can be.
 */
export const navigationTitleClose = (text: string): StackNavigationOptions => ({
  headerTitle: '',
  headerLeft: () => <HeaderTextLeft>{text}</HeaderTextLeft>,
});

/** The white chevron at the left of a bar. */
export const navigationBack = (onPress: () => void): StackNavigationOptions => ({
  // The colour is given explicitly because the tint passed to `headerLeft` would be invisible on
  // the bar of `navigationOptionsStyle`.
  headerLeft: () => (
    <BackIcon name="chevron-left" size={24} color={colors.white} onPress={onPress} />
  ),
});

/**
 * Asks only for `goBack`, so the navigation object of any screen fits. The arrow function calls it
 * as a method and keeps the press event out of its arguments.
 */
export const navigationBackOnly = (navigation: { goBack: () => void }): StackNavigationOptions => ({
  ...navigationBack(() => navigation.goBack()),
  headerTitle: '',
});

// Not used by any stack yet.

export const navigationOptionsWithLeftButton: StackNavigationOptions = {
  headerTitle: () => <NorvLogo />,
};

export const navigationWithSearchBarIcons: StackNavigationOptions = {
  headerTitle: () => <Autocomplete isHeader />,
  headerRight: () => <HeaderRightIcons />,
};

export const navigationWithRedirectSearchBarWithShare: StackNavigationOptions = {
  headerTitle: () => <HeaderSearchShare />,
  headerRight: () => <HeaderShareIcon />,
};

export const navigationWithRedirectIcons: StackNavigationOptions = {
  headerTitle: () => <HeaderRedirectSearch />,
  headerRight: () => <HeaderRightIcons />,
};

export const navigationRedirectSearchBar: StackNavigationOptions = {
  headerTitle: () => <HeaderRedirectSearch />,
};

export const navigationRedirectSearchBarWithLogo: StackNavigationOptions = {
  headerTitle: () => <HeaderLogoSearchFilter />,
};
