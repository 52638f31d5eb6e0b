/*
 * Answers the HTTP side of both chats from the shared chat state. Identification completes a chat
 * that the live socket has opened and validated, and attachments take two calls, one for a signed
 * address and one for the body. The bot looks its answers up in a fixed table.
 */
import { Hono } from 'hono';
import { BOT_ANSWERS } from './data/botAnswers.ts';
import { type ChatState, isChatHash, redeemCaptcha } from './state.ts';

const BAD_CAPTCHA = { message: 'Invalid recaptcha token' };

/** The live-chat service's HTTP calls, and the store of its attachments. */
export function chat(state: ChatState): Hono {
  return new Hono()
    .get('/client/chat-available', (c) => c.json({ data: state.chatAvailability }))
    .post('/client/send-client-identification', async (c) => {
      // The token is spent before the body is read, so a 404 or 422 below still costs the client a
      // token.
      if (!redeemCaptcha(state, c.req.query('recaptcha_token'))) return c.json(BAD_CAPTCHA, 403);
      const { hashconnection, name, phone } = await c.req.json();
      const found = state.chats.find((each) => each.hash === hashconnection && each.isValidated);
      if (!found) return c.json({ message: 'Chat does not exist' }, 404);
      if (!name && !phone) return c.json({ message: 'name or phone is required' }, 422);
      // One field is stored per call and the name wins, so the phone must come in a call without a
      // name.
      Object.assign(found, name ? { name } : { phone });
      return c.json({ message: 'ok' });
    })
    .get('/client/get_s3_presigned_url/:key{.+}', (c) => {
      if (!redeemCaptcha(state, c.req.query('recaptcha_token'))) return c.json(BAD_CAPTCHA, 403);
      // The `{.+}` pattern lets a key contain slashes.
      const file = state.chatFiles.get(c.req.param('key'));
      if (!file) return c.json({ message: 'File not found' }, 404);
      return c.json({ s3_presigned_url: `{origin}/chat/files/${file.signature}` });
    })
    .get('/files/:signature', (c) => {
      const files = [...state.chatFiles.values()];
      const file = files.find(({ signature }) => signature === c.req.param('signature'));
      return file ? c.body(file.body, 200, { 'content-type': file.type }) : c.body(null, 403);
    });
}

/** The after-sale bot. It keeps no session: the echoed step and the pressed button decide. */
export function chatBot(state: ChatState): Hono {
  return new Hono().post('/no-auth/lambda/chathub', async (c) => {
    const { recaptchToken, hash_connection_chat, step, buttons } = await c.req.json();
    if (!redeemCaptcha(state, recaptchToken)) return c.json(BAD_CAPTCHA, 403);
    // A one-element array turns into its bare text, so step 0 with ['Sim'] gives '0 Sim'. Step 1
    // with 'Fale conosco' has no combined key and falls back to the button alone.
    const answer = BOT_ANSWERS[`${step} ${buttons}`] ?? BOT_ANSWERS[`${buttons}`];
    if (!answer || !isChatHash(hash_connection_chat)) {
      return c.json({ message: 'Bad request' }, 400);
    }
    const defaults = { tag: 'pedido', accuracy: 0.98, feedback: false, attendance: false };
    // The answer is spread last, so its own tag, as in the goodbye, replaces 'pedido'.
    return c.json({ ...defaults, flow_type: 'posvenda', name: null, email: null, ...answer });
  });
}
