/*
 * Builds one scrolling page out of the demo parts, each under its own heading. The page knows
 * nothing about the components on show: every part brings its own examples and state, and a new
 * part needs only an entry in PARTS.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AnimationsPart } from './parts/AnimationsPart';
import { ButtonsPart } from './parts/ButtonsPart';
import { ChoicesPart } from './parts/ChoicesPart';
import { ContentPart } from './parts/ContentPart';
import { DevicePart } from './parts/DevicePart';
import { DrawingsPart } from './parts/DrawingsPart';
import { FieldsPart } from './parts/FieldsPart';
import { NoticesPart } from './parts/NoticesPart';
import { TextsPart } from './parts/TextsPart';
import { TextBold } from '@/components/Shared';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';

/**
 * The order here is the order on the page. The titles also serve as React keys for the sections,
 * so they have to differ from each other. The elements are created once, when the module loads,
 * and reused in each render, which works because they take no props from the page.
 */
const PARTS: [title: string, part: ReactNode][] = [
  ['Botões', <ButtonsPart key="buttons" />],
  ['Campos', <FieldsPart key="fields" />],
  ['Escolhas', <ChoicesPart key="choices" />],
  ['Textos', <TextsPart key="texts" />],
  ['Avisos', <NoticesPart key="notices" />],
  ['Desenhos', <DrawingsPart key="drawings" />],
  ['Animações', <AnimationsPart key="animations" />],
  ['HTML, páginas e vídeo', <ContentPart key="content" />],
  ['Aparelho', <DevicePart key="device" />],
];

/** Shows every shared UI component in its states. Development only. */
export function StyleGuidePage() {
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      {PARTS.map(([title, part]) => (
        <View key={title} style={styles.part}>
          <TextBold accessibilityRole="header" fontSize={fontSizes.sectionTitle}>
            {title}
          </TextBold>
          {part}
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  content: { padding: 16, gap: 32 },
  part: { gap: 8 },
});
