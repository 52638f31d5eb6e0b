import { type RefObject, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isAllowedUrl } from './isAllowedUrl';
import type { WebViewComponent, WebViewProps, WebViewSource } from './types';
import { clock } from '@/utils/clock';

const SANDBOX = 'allow-scripts allow-forms allow-popups';

export const WebView = function WebView(props: WebViewProps) {
  const { source, title, allowedOrigins, onMessage, scrollEnabled = true, style } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  // A sandboxed page has the origin "null", also after it navigates to another site. This token
  // identifies the messages of the page that we wrote.
  const [token] = useState(() => crypto.getRandomValues(new Uint32Array(4)).join('-'));
  const isHtml = 'html' in source;
  useReturnFocus(frame, props.returnFocus);

  useEffect(() => {
    if (!onMessage) return;
    const receive = ({ source: sender, origin, data }: MessageEvent) => {
      if (!sender || sender !== frame.current?.contentWindow) return;
      if (isHtml && data?.token === token) onMessage(String(data.text));
      else if (isAllowedUrl(origin, allowedOrigins)) {
        onMessage(typeof data === 'string' ? data : (JSON.stringify(data) ?? ''));
      }
    };
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
  }, [onMessage, allowedOrigins, isHtml, token]);

  if (!isHtml && !isAllowedUrl(source.uri, allowedOrigins)) return null;
  const attributes = frameAttributes(source, onMessage && token);
  return (
    <View style={style ?? styles.fill}>
      <iframe
        // Changing the source of a mounted frame would add an entry to the browser's history.
        key={attributes.src ?? attributes.srcDoc}
        ref={frame}
        title={title}
        {...attributes}
        allow="autoplay; fullscreen"
        scrolling={scrollEnabled ? undefined : 'no'}
        onLoad={() => props.onLoadEnd?.()}
        style={{ position: 'absolute', width: '100%', height: '100%', border: 0 }}
      />
    </View>
  );
} satisfies WebViewComponent;

function frameAttributes(source: WebViewSource, token?: string) {
  if ('uri' in source) {
    // Video players need their own origin. A sandbox that grants it has no effect on a page of the
    // app's origin, and the browser warns about it.
    const isOwn = isAllowedUrl(source.uri, [location.origin]);
    return { src: source.uri, sandbox: isOwn ? undefined : `${SANDBOX} allow-same-origin` };
  }
  const base = source.baseUrl ? `<base href="${encodeURI(source.baseUrl)}">` : '';
  const bridge = token
    ? `<script>window.ReactNativeWebView = { postMessage: (text) =>
        parent.postMessage({ token: '${token}', text }, '${location.origin}') };</script>`
    : '';
  return {
    srcDoc: base + bridge + source.html,
    sandbox: source.shareAppOrigin ? undefined : SANDBOX,
  };
}

function useReturnFocus(frame: RefObject<HTMLIFrameElement | null>, isEnabled = false) {
  useEffect(() => {
    if (!isEnabled) return;
    // A keyboard user who tabs into the page needs its controls, and can tab out again.
    let isTabbing = false;
    const onKey = ({ type, key }: KeyboardEvent) => {
      isTabbing = type === 'keydown' && key === 'Tab';
    };
    const onBlur = () => {
      if (isTabbing) return void (isTabbing = false);
      // The frame becomes the active element only after this event.
      clock.after(0, () => {
        const container = frame.current?.parentElement;
        if (!container || document.activeElement !== frame.current) return;
        container.tabIndex = -1;
        container.style.outline = 'none';
        container.focus({ preventScroll: true });
      });
    };
    const listeners = new AbortController();
    const { signal } = listeners;
    window.addEventListener('keydown', onKey, { signal, capture: true });
    window.addEventListener('keyup', onKey, { signal, capture: true });
    window.addEventListener('blur', onBlur, { signal });
    return () => listeners.abort();
  }, [frame, isEnabled]);
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
