/*
 * Shows samples of rich content: formatted HTML, an embedded page, a framed video and two
 * overlays. A single `open` state names the overlay to mount, so the image viewer and the
 * full-screen video can't be up together. The action buttons set that state and either overlay's
 * `onClose` clears it.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Actions } from './Actions';
import { Html } from '@/components/Shared/Html';
import { ImageViewer } from '@/components/Shared/ImageViewer';
import { handleRequestSuccess } from '@/components/Shared/messages';
import { FullScreenVideo, VideoFrame } from '@/components/Shared/Video';
import { buildSettings } from '@/config/environmentConstants';
import { WebView } from '@/platform/webView';

const VIDEO_ID = '101000';
/**
 * Must stay above `HTML`, whose template reads `IMAGES[0]` while the module loads.
 */
const IMAGES = ['101000', '102000', '103000'].map(
  (id) => `${buildSettings.VIDEO_THUMBNAIL_BASE_URL}/vi/${id}/hqdefault.jpg`,
);

/**
 * Several tags are left unclosed on purpose of the sample (`p`, `li`, `tr`, `td`), and a
 * `javascript:` link, an `onload` attribute and a script are mixed in, so the page shows how
 * `Html` copes with loose and active markup.
 */
const HTML = `
  <h2>Título</h2>
  <p>Texto com <b>negrito</b>, <em>itálico</em>, <span style="color: #c00">cor</span>,<br>
    um <a href="https://example.com">link</a> e um <a href="javascript:alert(1)">link recusado</a>.
  <ul><li>Item<li><p>Item com um texto longo, que continua na linha seguinte da lista</p>
    <ol><li>Primeiro<li>Segundo</ol></ul>
  <table><tr><th>Memória<td>16 GB<tr><td colspan="2">Duas colunas</table>
  <blockquote>Citação</blockquote><hr>
  <p style="text-align: center"><img src="${IMAGES[0]}" width="160" alt="Notebook" onload="alert(1)">
  <script>alert(1)</script>`;

/**
 * Pressing the button posts its text through `ReactNativeWebView.postMessage`. `onMessage` below
 * receives it and shows it as a success message.
 */
const PAGE = {
  html: `<meta name="viewport" content="width=device-width">
    <button onclick="ReactNativeWebView.postMessage('Mensagem da página')">Enviar ao app</button>`,
  baseUrl: 'https://example.com',
};

export function ContentPart() {
  const [open, setOpen] = useState<'images' | 'video'>();
  const close = () => setOpen(undefined);
  return (
    <>
      <Html html={HTML} />
      <WebView
        title="Página de exemplo"
        source={PAGE}
        allowedOrigins={[]}
        onMessage={(text) => handleRequestSuccess(text)}
        style={styles.page}
      />
      <VideoFrame title="Vídeo de exemplo" videoId={VIDEO_ID} width={240} height={135} />
      <Actions
        actions={[
          ['Ampliar imagens', () => setOpen('images')],
          ['Vídeo em tela cheia', () => setOpen('video')],
        ]}
      />
      {open === 'images' && <ImageViewer label="Fotos" urls={IMAGES} start={1} onClose={close} />}
      {open === 'video' && <FullScreenVideo title="Vídeo" videoId={VIDEO_ID} onClose={close} />}
    </>
  );
}

const styles = StyleSheet.create({ page: { height: 48, borderWidth: 1 } });
