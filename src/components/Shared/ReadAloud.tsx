import { useEffect } from 'react';
import { View, type ViewProps } from 'react-native';
import { screenReader } from '@/platform/screenReader';

interface Props extends ViewProps {
  /** The text to announce, if any. */
  text?: string;
}

/** A live region: a screen reader announces `text` whenever it changes. */
export function ReadAloud({ text, ...props }: Props) {
  useEffect(() => {
    if (text) screenReader.announce(text);
  }, [text]);
  return <View role="status" {...props} />;
}
