/*
 * Draws one club objective as a card with an icon, its texts and, for some objectives, a button
 * that opens a dialog. The objective's title is looked up in CARDS, which supplies the icon, the
 * text width and the dialog. The component only reports the chosen dialog through handleOpenModal,
 * and the caller opens it.
 */
import { type DimensionValue, Pressable, StyleSheet, View } from 'react-native';
import { clubStyles } from '../shared/clubStyles';
import { RoundIcon } from '../shared/RoundIcon';
import { type Glyph, Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import type { ClubCustomerInfo, ClubObjective } from '@/services/club/norvClub';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

export type ObjectiveDialog = 'knowMore' | 'birthday' | 'referFriend';

/**
 * satisfies checks each glyph but keeps the exact keys, so that Card can accept just these names
 * as its icon.
 */
const ICONS = {
  bag: { set: 'feather', name: 'shopping-bag' },
  duo: { set: 'community', name: 'account-multiple-outline' },
  cake: { set: 'community', name: 'cake-variant-outline' },
  profile: { set: 'feather', name: 'user' },
  star: { set: 'feather', name: 'star' },
} satisfies Record<string, Glyph>;

interface Card {
  icon: keyof typeof ICONS;
  /** Of the text column. */
  width: DimensionValue;
  /**
   * Left out for objectives that are purely informative. Those cards get no button.
   */
  opens?: ObjectiveDialog;
}

/** The club sends no type, so the exact title selects the card. Other objectives are not shown. */
const CARDS = new Map<string, Card>([
  ['Ganhe 1 ponto(s) por cada R$ 1,00 gasto.', { icon: 'bag', width: '75%' }],
  ['Indique um amigo e ganhe 1200 pontos', { icon: 'duo', width: '50%', opens: 'referFriend' }],
  ['Ganhe 100 pontos no seu aniversário', { icon: 'cake', width: '70%', opens: 'birthday' }],
  ['Ganhe 150 pontos ao fazer seu cadastro', { icon: 'profile', width: '75%' }],
  ['Ganhe 150 pontos ao fazer reviews', { icon: 'star', width: '75%', opens: 'knowMore' }],
]);

interface Props {
  objective: ClubObjective;
  /** Missing when the profile could not be loaded, and then nothing is said about the birthday. */
  customerInfo?: ClubCustomerInfo;
  handleOpenModal(type: ObjectiveDialog): void;
}

export function ObjectiveItem({ objective, customerInfo, handleOpenModal }: Props) {
  const card = CARDS.get(objective.Title);
  // An unknown title renders nothing, so any change in the club's wording hides the card until
  // CARDS has the new text.
  if (!card) return null;
  const { icon, width, opens } = card;
  // True only for a loaded profile without a date. With customerInfo missing, or with a
  // BirthdayDate present, the card shows neither the prompt nor the warning icon.
  const asksBirthday = opens === 'birthday' && customerInfo && !customerInfo.BirthdayDate;
  // Shared by the three buttons below, which differ in label and text style. The check on opens
  // satisfies the type, since each of them is rendered only when opens is set.
  const button = (label: string, style: object) => (
    <Pressable
      accessibilityRole="button"
      onPress={() => opens && handleOpenModal(opens)}
      style={styles.button}
    >
      <Text style={style}>{label}</Text>
    </Pressable>
  );

  // "Saiba mais" and the birthday prompt sit inside the text column, under the description, while
  // "Indicar" stands beside it. That is why the referral card has the narrowest column, 50%.
  return (
    <View style={clubStyles.card}>
      <RoundIcon glyph={ICONS[icon]} />
      <View style={[styles.texts, { width }]}>
        <Text style={styles.title}>{objective.Title}</Text>
        {objective.Description ? (
          <Text style={clubStyles.cardText}>{objective.Description}</Text>
        ) : null}
        {asksBirthday &&
          button('Não sabemos seu aniversário, clique para nos informar', styles.prompt)}
        {opens === 'knowMore' && button('Saiba mais', clubStyles.tag)}
      </View>
      {opens === 'referFriend' && button('Indicar', clubStyles.tag)}
      {asksBirthday && (
        <View style={styles.warning}>
          <Icon set="community" name="alert-circle" size={20} color={colors.dangerColor} />
        </View>
      )}
    </View>
  );
}

/**
 * The button's minimum height of 44 keeps a small label easy to tap. The warning is positioned
 * absolutely, so it takes no room from the texts.
 */
const styles = StyleSheet.create({
  texts: { flexShrink: 1, alignItems: 'flex-start', gap: 2 },
  title: {
    color: colors.grayTitle,
    fontFamily: fonts.bold,
    fontSize: fontSizes.fixed.mediumText,
    lineHeight: 20,
  },
  button: { minHeight: 44, maxWidth: '100%', justifyContent: 'center' },
  prompt: {
    color: colors.dangerColor,
    fontFamily: fonts.semibold,
    fontSize: fontSizes.fixed.smallText,
  },
  warning: { position: 'absolute', top: 8, right: 8 },
});
