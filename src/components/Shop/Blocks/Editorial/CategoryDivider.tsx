import { memo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Picture } from '@/components/Shared/Picture';
import { Text } from '@/components/Shared/Text';
import { fonts } from '@/theme/fonts';

interface Props {
  color?: string;
  image?: string;
  title?: string;
  subtitle?: string;
}

/** A band with a section title over a picture. */
export const CategoryDivider = memo(function CategoryDivider(props: Props) {
  const { color, image, title, subtitle } = props;
  const { width } = useWindowDimensions();
  return (
    <View style={styles.band}>
      {!!image && (
        <Picture uri={image} width={width} height={HEIGHT} fit="cover" style={styles.picture} />
      )}
      <Text
        accessibilityRole={title ? 'header' : undefined}
        numberOfLines={1}
        color={color}
        style={[styles.title, { marginTop: subtitle ? 25 : 17 }]}
      >
        {title}
      </Text>
      {!!subtitle && (
        <Text color={color} style={styles.subtitle}>
          {subtitle}
        </Text>
      )}
    </View>
  );
});

const HEIGHT = 111;

const styles = StyleSheet.create({
  band: { height: HEIGHT, paddingLeft: 17 },
  picture: { position: 'absolute', top: 0, left: 0 },
  title: { width: 270, fontFamily: fonts.bold, fontSize: 32, lineHeight: 40 },
  subtitle: { height: 30, fontSize: 14 },
});
