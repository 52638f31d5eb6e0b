import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { FullScreen } from './FullScreen';
import { ZoomablePicture } from './ZoomablePicture';
import { SideScroll } from '@/components/Shared/SideScroll';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';

interface Props {
  images: readonly { url: string }[];
  /** The picture to open on. */
  start: number;
  onClose(): void;
}

export function ImageViewer({ images, start, onClose }: Props) {
  const { width, height } = useWindowDimensions();
  const [at, setAt] = useState(start);
  return (
    <FullScreen label="Imagens do produto" onClose={onClose}>
      <View style={{ width }}>
        <SideScroll label="Imagens" step={width} start={start} onSettle={setAt}>
          {images.map(({ url }, each) => (
            <ZoomablePicture
              key={url}
              uri={url}
              width={width}
              height={height}
              isInView={each === at}
            />
          ))}
        </SideScroll>
      </View>
      <Text color={colors.white} style={styles.count}>
        {at + 1} de {images.length}
      </Text>
    </FullScreen>
  );
}

const styles = StyleSheet.create({ count: { position: 'absolute', bottom: 40 } });
