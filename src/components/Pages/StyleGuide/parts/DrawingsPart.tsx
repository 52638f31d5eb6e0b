/*
 * Puts the drawn components on one page: the logo in two shapes, a gradient ring, the loader and
 * named icons, followed by a labelled grid of glyphs. The grid is built from `glyphs.json` itself,
 * so a set or a name added there appears here with no change to this code.
 */
import { StyleSheet, View } from 'react-native';
import { GradientCircle } from '@/components/Shared/GradientCircle';
import { type Glyph, Icon } from '@/components/Shared/Icon';
import glyphs from '@/components/Shared/Icon/glyphs.json';
import { NamedMaterialIcon } from '@/components/Shared/Icon/NamedMaterialIcon';
import { Loader } from '@/components/Shared/Loader';
import { NorvLogo } from '@/components/Shared/NorvLogo';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';

const RING = [colors.greenLime, colors.lightGray, colors.lightGray];

/**
 * `Object.entries` and `Object.keys` give plain strings, so TypeScript can't tell that a name
 * belongs to its set. The cast to `Glyph` is sound because both come from the same entry of the
 * JSON. The set and the name also serve as React keys, being unique as object keys.
 */
export function DrawingsPart() {
  return (
    <>
      <View style={styles.row}>
        <View style={styles.green}>
          <NorvLogo width={65} height={16} />
        </View>
        <NorvLogo width={70} height={70} color={colors.primaryColor} />
        <GradientCircle radius={55} strokeWidth={10} colors={RING} />
        <View style={styles.loader}>
          <Loader />
        </View>
        <NamedMaterialIcon name="rocket-launch" size={24} color={colors.cloudy} />
        <NamedMaterialIcon name="🎁" size={24} color="" fallback={<Text>🎁</Text>} />
      </View>
      {Object.entries(glyphs).map(([set, names]) => (
        <View key={set}>
          <Text>{set}</Text>
          <View style={styles.row}>
            {Object.keys(names).map((name) => (
              <View key={name} style={styles.glyph}>
                <Icon {...({ set, name } as Glyph)} />
                <Text size={fontSizes.fixed.mini} style={styles.name}>
                  {name}
                </Text>
              </View>
            ))}
          </View>
        </View>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  green: { padding: 12, backgroundColor: colors.primaryColor },
  loader: { width: 48, height: 48 },
  glyph: { width: 72, minHeight: 56, alignItems: 'center', gap: 4 },
  name: { textAlign: 'center' },
});
