import { memo } from 'react';
import { LoadFailure } from '../LoadFailure';
import type { HtmlProps } from './types';
import { useLoad } from '@/stores/useLoad';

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
  return <LoadFailure text="Não foi possível mostrar este conteúdo." onRetry={reload} />;
});
