import { useEffect } from 'react';
import { View, type ViewProps } from 'react-native';
import { screenReader } from '@/platform/screenReader';

interface Props extends ViewProps {
  /** What is shown in here now, in words; nothing as long as there is nothing to tell. */
  text?: string;
}

/** The place of a result: a screen reader tells it as soon as it comes, wherever it is reading. */
export function ReadAloud({ text, ...props }: Props) {
  useEffect(() => {
    if (text) screenReader.announce(text);
  }, [text]);
  return <View role="status" {...props} />;
}
