import { type ReactNode, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { FullScreen } from '../FullScreen';
import { SideScroll } from '../SideScroll';
import { Text } from '../Text';
import { ZoomablePicture } from './ZoomablePicture';
import { colors } from '@/theme/colors';

interface Props {
  urls: readonly string[];
  /** The index of the image shown first. */
  start?: number;
  /** The accessibility label. */
  label: string;
  /** Replaces the default bar with the "Fechar" button. */
  header?: ReactNode;
  onClose(): void;
}

/** Full-screen, zoomable images in a pager. Mount it to open it. */
export function ImageViewer({ urls, start = 0, ...modal }: Props) {
  const { width, height } = useWindowDimensions();
  const [settled, setSettled] = useState(start);
  const current = Math.min(settled, urls.length - 1);
  return (
    <FullScreen {...modal}>
      <View style={{ width }}>
        <SideScroll label="Imagens" step={width} start={start} onSettle={setSettled}>
          {urls.map((url, index) => (
            <ZoomablePicture
              key={index}
              uri={url}
              width={width}
              height={height}
              isInView={index === current}
            />
          ))}
        </SideScroll>
      </View>
      <Text color={colors.white} style={styles.count}>
        {current + 1} de {urls.length}
      </Text>
    </FullScreen>
  );
}

const styles = StyleSheet.create({ count: { position: 'absolute', bottom: 40 } });
