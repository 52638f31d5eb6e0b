import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';
import type { DrawingProps } from './DrawingProps';

/** The phone's side: kept on the device, and faded in. */
export const Drawing = ({ uri, fit, isFirst, onEnd }: DrawingProps) => (
  <Image
    source={uri}
    recyclingKey={uri}
    contentFit={fit}
    priority={isFirst ? 'high' : 'normal'}
    cachePolicy="disk"
    transition={150}
    accessible={false}
    onLoad={() => onEnd(false)}
    onError={() => onEnd(true)}
    style={StyleSheet.absoluteFill}
  />
);
