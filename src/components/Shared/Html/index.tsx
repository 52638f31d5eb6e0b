import { memo } from 'react';
import { Text } from '../Text';
import type { HtmlProps } from './types';
import { useLoad } from '@/stores/useLoad';
import { colors } from '@/theme/colors';

let renderer: typeof import('./HtmlContent') | undefined;
// The parser is large, so it stays out of the first load. Unlike `lazy`, this can be retried.
const loadRenderer = async () => (renderer = await import('./HtmlContent'));

/**
 * Renders HTML from a back end as views, at the width of its parent. Only known tags and styles are
 * used: scripts, event handlers and frames are dropped, and no markup reaches the DOM.
 */
export const Html = memo(function Html(props: HtmlProps) {
  const { data = renderer, error, reload } = useLoad(!renderer && loadRenderer, []);
  if (!props.html) return null;
  if (data) return <data.HtmlContent {...props} />;
  if (!error) return null;
  return (
    <Text style={props.baseStyle}>
      Não foi possível mostrar este conteúdo.{' '}
      <Text color={colors.linkColor} onPress={reload}>
        Tentar novamente
      </Text>
    </Text>
  );
});
