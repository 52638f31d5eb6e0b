/*
 * Lists the links of the menu in two cards: the main destinations and the policies. Both are
 * tables mapped onto the same `Row`, so a new link is a new table line and the order in the table
 * is the order on screen. `MainRows` checks the login at the tap and then runs the entry's own
 * `open`; `AboutRows` hands the key of its policy to the policies context.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { menuCardStyle } from './menuCardStyle';
import { type Glyph, type GlyphName, Icon } from '@/components/Shared/Icon';
import { openLink } from '@/components/Shared/openLink';
import { Text } from '@/components/Shared/Text';
import { buildSettings } from '@/config/environmentConstants';
import { useLogin } from '@/contexts/Login/loginSession';
import {
  type PolicyKey,
  usePoliciesAndTerms,
} from '@/contexts/PoliciesAndTerms/PoliciesAndTermsProvider';
import type { AppNavigation } from '@/navigation/params';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/**
 * The two helpers tie a name to its icon set, so the compiler rejects a name from the wrong one.
 */
const material = (name: GlyphName<'material'>): Glyph => ({ set: 'material', name });
const community = (name: GlyphName<'community'>): Glyph => ({ set: 'community', name });

/**
 * Shared by the entries whose pages take a return target. `as const` keeps the literal route
 * names, which would otherwise widen to `string` and no longer fit typed params.
 */
const back = { name: 'menu', screen: 'menu' } as const;

interface Entry {
  label: string;
  icon: Glyph;
  /**
   * Typed `true` rather than `boolean`, so an open entry leaves it out instead of writing `false`.
   */
  needsLogin?: true;
  /**
   * The return value is `unknown` because entries either navigate or open a link, and nobody uses
   * the result.
   */
  open(navigation: AppNavigation): unknown;
}

/**
 * The labels also serve as React keys, so each one may occur only once. The entries are built once
 * at load and hold no navigation object; they receive it when tapped.
 */
const ENTRIES: Entry[] = [
  {
    label: 'Dados pessoais',
    icon: material('person-outline'),
    needsLogin: true,
    open: ({ navigate }) => navigate('user', { screen: 'personalData', params: { back } }),
  },
  {
    label: 'Endereços',
    icon: community('truck-outline'),
    needsLogin: true,
    open: ({ navigate }) => navigate('user', { screen: 'user-adresses' }),
  },
  {
    label: 'Meus pedidos',
    icon: { set: 'feather', name: 'shopping-bag' },
    needsLogin: true,
    open: ({ navigate }) => navigate('myRequests', { screen: 'myRequestsList', params: { back } }),
  },
  {
    label: 'Categorias',
    icon: material('list'),
    open: ({ navigate }) => navigate('home', { screen: 'CategoriesList' }),
  },
  {
    label: 'Mensagens',
    icon: material('mail-outline'),
    needsLogin: true,
    open: ({ navigate }) => navigate('messagesStack', { screen: 'Messages' }),
  },
  {
    label: 'Atendimento ao Cliente',
    icon: material('headset-mic'),
    open: ({ navigate }) =>
      navigate('home', { screen: 'CustomerServiceMenu', params: { back: 'menu' } }),
  },
  {
    label: 'Troca Inteligente',
    icon: material('published-with-changes'),
    // No `screen`: naming one would discard a trade-in in progress.
    open: ({ navigate }) => navigate('exchangeStack'),
  },
  {
    label: 'Norv Empresas',
    icon: material('domain'),
    // The one entry that leaves the app's own navigation, so it ignores the argument.
    open: () => openLink(buildSettings.BUSINESS_SITE_URL),
  },
];

/**
 * Labelled tuples of text, icon and key. The key picks the document to open and is the React key
 * of the row as well, so it must not repeat.
 */
const POLICIES: [label: string, icon: Glyph, key: PolicyKey][] = [
  ['Política de privacidade', community('shield-alert-outline'), 'privacy-policy'],
  ['Regulamento', { set: 'feather', name: 'file-text' }, 'rules'],
  ['Sobre a Norv', material('info-outline'), 'about-norv'],
  ['Normas de conduta Norv', community('clipboard-text-outline'), 'conduct-code'],
  ['Termo de utilização', material('content-paste'), 'use-terms'],
  ['Troca e devolução', community('clipboard-arrow-left-outline'), 'exchange-and-return'],
];

export function MainRows(props: { navigation: AppNavigation; onLoginNeeded(): void }) {
  // Subscribed through the hook, so the rows follow a login or logout while the menu stays
  // mounted.
  const isLogged = useLogin((session) => session.isLogged);
  return (
    <View style={styles.card}>
      {ENTRIES.map(({ label, icon, needsLogin, open }) => (
        <Row
          key={label}
          label={label}
          icon={icon}
          onPress={() => (needsLogin && !isLogged ? props.onLoginNeeded() : open(props.navigation))}
        />
      ))}
    </View>
  );
}

/**
 * None of these rows asks for a login. The `'menu'` passed along names the page they were opened
 * from.
 */
export function AboutRows({ navigation }: { navigation: AppNavigation }) {
  const { handlePoliciesAndTermsNavigation } = usePoliciesAndTerms();
  return (
    <View style={styles.card}>
      <Text accessibilityRole="header" style={styles.title}>
        Sobre o App
      </Text>
      {POLICIES.map(([label, icon, key]) => (
        <Row
          key={key}
          label={label}
          icon={icon}
          onPress={() => handlePoliciesAndTermsNavigation(key, navigation, 'menu')}
        />
      ))}
    </View>
  );
}

/**
 * Feather icons are drawn at 24 and the others at 28; the fixed box of 32 by 32 around them keeps
 * the labels aligned. The style is a function so that the background can change while the row is
 * pressed.
 */
const Row = ({ label, icon, onPress }: { label: string; icon: Glyph; onPress(): void }) => (
  <Pressable
    accessibilityRole="link"
    onPress={onPress}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <View style={styles.icon}>
      <Icon {...icon} size={icon.set === 'feather' ? 24 : 28} color={colors.greenLime} />
    </View>
    <Text style={styles.label}>{label}</Text>
  </Pressable>
);

/**
 * `flex: 1` on the label gives it the width left beside the icon, so a long text wraps instead of
 * running out of the row.
 */
const styles = StyleSheet.create({
  card: { ...menuCardStyle, paddingVertical: 8 },
  title: {
    paddingHorizontal: 16,
    paddingVertical: 8,
    color: colors.grayTitle,
    fontFamily: fonts.bold,
    fontSize: fontSizes.fixed.heading,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 10,
  },
  pressed: { backgroundColor: colors.lightGrayBackground },
  icon: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
  label: { flex: 1, color: colors.grayTitle, fontSize: fontSizes.fixed.subtitle },
});
