import { Image, Pressable, StyleSheet, View } from 'react-native';
import type { ChosenPhoto } from './useReviewPhotos';
import { Icon } from '@/components/Shared/Icon';
import { RadioButton } from '@/components/Shared/RadioButton';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';

interface Props<Value> {
  value: Value;
  onChange(value: Value): void;
}

export const StarChoice = ({ value, onChange }: Props<number>) => (
  <View role="radiogroup" aria-label="Nota" style={styles.stars}>
    {[1, 2, 3, 4, 5].map((star) => (
      <Pressable
        key={star}
        accessibilityRole="radio"
        accessibilityLabel={`${star} ${star === 1 ? 'estrela' : 'estrelas'}`}
        aria-checked={star === value}
        onPress={() => onChange(star)}
        style={styles.star}
      >
        <Icon
          set="material"
          name={value >= star ? 'star' : 'star-border'}
          size={44}
          color={colors.productEvaluation.ratingBar}
        />
      </Pressable>
    ))}
  </View>
);

export const RecommendationChoice = ({ value, onChange }: Props<string>) => (
  <View role="radiogroup" aria-label="Indicaria o produto" style={styles.answers}>
    {['Sim', 'Não'].map((answer) => (
      <Pressable
        key={answer}
        accessibilityRole="radio"
        aria-checked={answer === value}
        onPress={() => onChange(answer)}
        style={styles.answer}
      >
        <RadioButton selected={answer === value} style={styles.ring} />
        <Text size={fontSizes.fixed.text}>{answer}</Text>
      </Pressable>
    ))}
  </View>
);

export const PhotoChoice = ({ chosen, onPress }: { chosen: ChosenPhoto[]; onPress(): void }) => (
  <>
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Escolher fotos"
      onPress={onPress}
      style={styles.tile}
    >
      <Icon set="feather" name="plus" size={28} color={colors.primaryColorDark} />
    </Pressable>
    {chosen.length > 0 && (
      <View style={styles.thumbnails}>
        {chosen.map(({ uri, status }, at) => (
          <View
            key={at}
            accessible
            role="img"
            aria-label={`Foto ${at + 1}${status === 'failed' ? ', não enviada' : ''}`}
          >
            <Image
              source={{ uri }}
              style={[styles.thumbnail, status !== 'uploaded' && styles.faded]}
            />
            {status === 'failed' && (
              <Icon
                set="community"
                name="alert-circle"
                color={colors.dangerColor}
                style={styles.alert}
              />
            )}
          </View>
        ))}
      </View>
    )}
  </>
);

const styles = StyleSheet.create({
  stars: { flexDirection: 'row', justifyContent: 'center' },
  star: { paddingHorizontal: 10 },
  answers: { flexDirection: 'row', gap: 32 },
  answer: { minHeight: 36, flexDirection: 'row', alignItems: 'center' },
  ring: { width: 20, height: 20 },
  tile: {
    width: 80,
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: colors.inputBorder,
    borderRadius: 6,
  },
  thumbnails: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  thumbnail: { width: 60, height: 60, borderRadius: 6 },
  faded: { opacity: 0.4 },
  alert: { position: 'absolute', top: 18, left: 18 },
});
