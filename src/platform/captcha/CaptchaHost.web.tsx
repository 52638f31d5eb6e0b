import { useEffect, useRef, useSyncExternalStore } from 'react';
import { tokenPages } from './tokenPages';

type Page = ReturnType<typeof tokenPages.current>[number];

function Frame({ html, answer }: Page) {
  const frame = useRef<HTMLIFrameElement>(null);
  useEffect(() => {
    const receive = ({ source, data }: MessageEvent) => {
      if (source === frame.current?.contentWindow) answer(data);
    };
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
  }, [answer]);
  return <iframe ref={frame} srcDoc={html} hidden title="captcha" />;
}

/** Holds the unseen pages that prove a person. Stands once, at the app's root. */
export function CaptchaHost() {
  const pages = useSyncExternalStore(tokenPages.subscribe, tokenPages.current);
  return pages.map((page) => <Frame {...page} key={page.key} />);
}
