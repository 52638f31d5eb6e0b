/*
 * Asks which kind of help is needed and shows one card for each entry of `SECTIONS`. Pressing a
 * card opens `CustomerService` with that entry's id, which the screen uses to scroll to the same
 * section.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { cardStyles } from '../parts/cardParts';
import { SECTIONS } from './sections';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import type { ScreenProps } from '@/navigation/params';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/**
 * The ids sent here and the ids matched there come from the same array, so renaming one in
 * `SECTIONS` keeps both screens in step.
 */
export const CustomerServiceMenu = ({ navigation }: ScreenProps<'CustomerServiceMenu'>) => (
  <ScrollView style={cardStyles.page} contentContainerStyle={styles.content}>
    <Text accessibilityRole="header" color={colors.blackGray} style={styles.question}>
      Qual tipo de atendimento você precisa?
    </Text>
    <View style={styles.cards}>
      {SECTIONS.map(({ id, title, icon }) => (
        <Pressable
          key={id}
          role="button"
          onPress={() => navigation.navigate('CustomerService', { section: id })}
          style={({ pressed }) => [cardStyles.card, styles.card, pressed && styles.pressed]}
        >
          <Icon {...icon} size={40} color={colors.greenLime} />
          <Text color={colors.blackGray} style={styles.title}>
            {title}
          </Text>
        </Pressable>
      ))}
    </View>
  </ScrollView>
);

/**
 * Two cards with a basis of 40% fit in a row, while a third would make 120% and wraps. `flexGrow`
 * then shares out the rest of the row, so the four sections form two rows of two.
 */
const styles = StyleSheet.create({
  content: { gap: 24, padding: 24 },
  question: { fontFamily: fonts.bold, fontSize: fontSizes.fixed.sectionTitle, textAlign: 'center' },
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: 16 },
  card: { flexBasis: '40%', flexGrow: 1, alignItems: 'center', minHeight: 160, paddingTop: 28 },
  pressed: { opacity: 0.7 },
  title: { fontFamily: fonts.semibold, fontSize: fontSizes.fixed.subtitle, textAlign: 'center' },
});
