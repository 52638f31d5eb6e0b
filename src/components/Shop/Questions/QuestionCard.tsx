import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { firstAnswerText } from './questionRules';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import { TextBold } from '@/components/Shared/TextBold';
import type { ProductQuestion } from '@/services/reviews/questions';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { formatToDate } from '@/utils/formatters';

const { text: TEXT_COLOR, backgroundBar } = colors.questionsAndAnswers;

export const QuestionsTitle = () => (
  <Text accessibilityRole="header" family={fonts.bold} size={fontSizes.questionsAndAnswers.title}>
    Tire suas dúvidas com a Norv
  </Text>
);

interface Props {
  question: ProductQuestion;
  /** Leaves out the author, the date and the icons. */
  isPreview?: boolean;
}

export const QuestionCard = memo(function QuestionCard({ question, isPreview }: Props) {
  const { Question, User, Date: asked = '' } = question;
  const date = Number.isNaN(Date.parse(asked)) ? '' : formatToDate(asked);
  const answer = firstAnswerText(question);
  return (
    <View testID="question" style={styles.card}>
      {!isPreview && (
        <View style={styles.author}>
          <View style={styles.avatar}>
            <Icon set="feather" name="user" size={16} color={TEXT_COLOR} />
          </View>
          <Text size={fontSizes.fixed.smallText} style={styles.text}>
            {[User?.Name, date].filter(Boolean).join('  ●  ')}
          </Text>
        </View>
      )}
      <TextBold textColor={colors.black} style={styles.question}>
        {Question}
      </TextBold>
      {!!answer && (
        <View style={styles.answer}>
          {!isPreview && (
            <Icon set="community" name="subdirectory-arrow-right" size={18} color={TEXT_COLOR} />
          )}
          <Text size={fontSizes.fixed.text} style={styles.text}>
            {answer}
          </Text>
        </View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  card: { gap: 8, padding: 16, borderRadius: 8, backgroundColor: colors.white },
  author: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  avatar: { padding: 6, borderRadius: 14, backgroundColor: backgroundBar },
  question: { fontSize: fontSizes.fixed.mediumText },
  answer: { flexDirection: 'row', gap: 6 },
  // In a browser, a long address would otherwise run out of the card.
  text: { flex: 1, minWidth: 0, color: TEXT_COLOR },
});
