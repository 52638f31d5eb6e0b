import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Drawing, DrawnAnimation } from './DrawnAnimation';
import { LogoRing } from './LogoRing';
import { ReadAloud } from './ReadAloud';
import { Text } from './Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  title: string;
  /** Shows the rotating ring and a black title. The three props below are then ignored. */
  showLogoNorv?: boolean;
  subTitle?: string;
  /** Plays once above the title. */
  animatedCard?: Drawing;
  color?: string;
  /** Rendered below the texts, such as a retry button. */
  children?: ReactNode;
}

/** Fills its parent while a request runs, or with the request's result. */
export function SuperappGenericLoader({
  title,
  showLogoNorv = false,
  subTitle,
  animatedCard,
  color = colors.greenLime,
  children,
}: Props) {
  return (
    <View style={styles.screen}>
      {showLogoNorv ? (
        <LogoRing />
      ) : (
        animatedCard && <DrawnAnimation key={title} animation={animatedCard} size={100} />
      )}
      <ReadAloud role="alert" text={title}>
        <Text color={showLogoNorv ? colors.black : color} style={styles.title}>
          {title}
        </Text>
      </ReadAloud>
      {subTitle && !showLogoNorv ? <Text style={styles.subTitle}>{subTitle}</Text> : null}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    padding: 24,
    backgroundColor: colors.lightGray,
  },
  title: { fontFamily: fonts.bold, fontSize: fontSizes.fixed.title, textAlign: 'center' },
  subTitle: {
    width: 200,
    color: colors.gray,
    fontSize: fontSizes.fixed.subtitle,
    textAlign: 'center',
  },
});
