import { observed } from '../observed';

interface TokenPage {
  key: number;
  html: string;
  answer(token: string): void;
}

/** The pages that CaptchaHost holds until they answer. */
export const tokenPages = observed<readonly TokenPage[]>([]);

let asked = 0;

/** Opens an unseen page of the captcha service, which gives one token. */
export function askTokenPage(siteKey: string, action: string, timeout: number): Promise<string> {
  asked += 1;
  const key = asked;
  return new Promise<string>((answer, reject) => {
    setTimeout(reject, timeout, new Error('recaptcha timeout'));
    const page = { key, html: html(siteKey, action), answer };
    tokenPages.set([...tokenPages.current(), page]);
  }).finally(() => tokenPages.set(tokenPages.current().filter((page) => page.key !== key)));
}

const html = (siteKey: string, action: string) => `
<div id="captcha"></div>
<script>
  const tell = (token) => token && window.ReactNativeWebView.postMessage(token);
  function ready() {
    const widget = { sitekey: ${JSON.stringify(siteKey)}, size: 'invisible', callback: tell };
    const id = grecaptcha.render('captcha', widget);
    // Newer keys answer by a promise, older ones by the callback.
    grecaptcha.execute(id, { action: ${JSON.stringify(action)} })?.then(tell);
  }
</script>
<script src="https://www.google.com/recaptcha/api.js?render=explicit&hl=pt-BR&onload=ready"></script>`;
