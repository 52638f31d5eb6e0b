/*
 * Explains how product reviews earn points: an email asks for the review, and more detail brings
 * more points. Everything is fixed text, so a change to the club's rule has to be made here by
 * hand.
 */
import { View } from 'react-native';
import { DialogTitle } from '../shared/ClubDialog';
import { clubStyles } from '../shared/clubStyles';
import { RoundIcon } from '../shared/RoundIcon';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/**
 * Each kind is worth the same 50 points: one gives 50 and all three give 150, matching the range
 * named in the text. The strings also serve as React keys, so they must differ from each other.
 */
const REVIEW_KINDS = ['Apenas avaliação de estrelas', 'Comentário em texto', 'Foto do produto'];

/** The points rule for product reviews. */
export const KnowMoreContent = () => (
  <>
    <DialogTitle>Regra de pontos</DialogTitle>
    <View style={clubStyles.row}>
      <RoundIcon glyph={{ set: 'community', name: 'email-outline' }} />
      <Text style={clubStyles.rowText}>
        Enviaremos um e-mail para você solicitando a avaliação dos produtos que você comprou
      </Text>
    </View>
    <View style={clubStyles.row}>
      <RoundIcon glyph={{ set: 'feather', name: 'star' }} />
      <Text style={clubStyles.rowText}>
        Você avalia o produto e pode ganhar de 50 a 150 pontos. Quanto mais detalhes na avaliação
        melhor a sua pontuação
      </Text>
    </View>
    <View style={clubStyles.tintedBox}>
      {REVIEW_KINDS.map((kind) => (
        <View key={kind} style={clubStyles.row}>
          <Text color={colors.greenBadgeColor} family={fonts.bold} size={fontSizes.fixed.text}>
            50 pts
          </Text>
          <Text style={clubStyles.rowText}>{kind}</Text>
        </View>
      ))}
    </View>
    <Text color={colors.blackGray} size={fontSizes.fixed.caption}>
      *Você pode usar esse objetivo até 3x
    </Text>
  </>
);
