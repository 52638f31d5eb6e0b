import { chatApi } from './chatApi';
import { resolveTypingAction } from './chatEvents';
import { chathub, createInitialAfterSalePayload } from './chathub';
import { parseChatProductLink, resolveProductIdFromChatUrl } from './chatProductLinks';

test.each([
  [{ action: 'typing', publisher_hashconnection: 'me' }, undefined],
  [{ action: 'typing', subscriberHashconnection: 'other' }, undefined],
  [{ type: 'Attendant_Typing' }, 'TYPING'],
  [{ type: 'typing_message', data: { is_typing: false } }, 'TYPING_OFF'],
  [{ action: 'viewed' }, undefined],
  [{ action: 'viewed', isTyping: true }, 'TYPING'],
  [{ action: 'X', is_typing: true }, undefined],
  [{ action: 'X', is_typing: false, publisher_hashconnection: 'other' }, 'TYPING_OFF'],
])('the frame %j is the typing event %s', (frame, action) => {
  expect(resolveTypingAction(frame, 'me')).toBe(action);
});

test('an attachment key is encoded piece by piece and cannot leave its path', async () => {
  sandbox.state.chatFiles.set('a/b #1?.png', { type: 'image/png', body: '', signature: 's' });
  const url = await chatApi.getS3PresignedUrl('a/b #1?.png', 'sandbox-captcha-form-1');
  expect(url).toBe(`${sandbox.origin}/chat/files/s`);
  await expect(chatApi.getS3PresignedUrl('../chat-available', 'token')).rejects.toThrow();
  expect(sandbox.requests()).toHaveLength(1);
});

test('a download address that is not http or https is refused', async () => {
  sandbox.fault('get_s3', { status: 200, body: { s3_presigned_url: 'javascript:alert(1)' } });
  await expect(chatApi.getS3PresignedUrl('a', 'token')).rejects.toThrow('s3_presigned_url');
});

test.each(['', '<html>'])('the availability body %j is a failure', async (body) => {
  sandbox.fault('chat-available', { status: 200, body });
  await expect(chatApi.getChatAvailable('PRE_SALE_ONLINE')).rejects.toThrow();
});

test.each([
  [{ tag: 'encerramento', buttons: null }, []],
  [{ buttons: ['Sim', null, 2, {}] }, ['Sim', '2']],
  [{ errorType: 'TypeError', errorMessage: 'x is undefined' }, 'chathub failed'],
])('the bot’s answer %j offers the buttons %j', async (body, expected) => {
  sandbox.fault('/lambda/chathub', { status: 200, body });
  const answer = chathub.postChathubInitial(createInitialAfterSalePayload('hash', 'token'));
  if (typeof expected === 'string') await expect(answer).rejects.toThrow(expected);
  else expect((await answer).buttons).toEqual(expected);
});

test.each([
  ['direzadid://direzadid/prod/12', { productId: '12' }],
  ['direzadid://other/prod/12', undefined],
  ['/super-app/share/product/a%20b?x=1', { productId: 'a b' }],
  ['/prod/%E0', undefined],
  ['//loja.norv.example/mouse/p', undefined],
  ['https://app.norv.example/PROD/12', { productId: '12' }],
  ['https://app.norv.example/mouse/p', undefined],
  ['https://loja.norv.example/prod/12', undefined],
  ['https://WWW.loja.norv.example/mouse/p/?skuId=7', { linkText: 'mouse', skuId: '7' }],
  ['https://loja.norv.example/?idsku=7', { skuId: '7' }],
  ['https://loja.norv.example.evil.test/mouse/p', undefined],
])('the link %s is the product link %j', (link, parsed) => {
  expect(parseChatProductLink(link)).toEqual(parsed);
});

test('a product is searched by SKU, then by slug, and last through the proxy', async () => {
  const { linkText, productId } = sandbox.state.catalogue.products[1]!;
  sandbox.fault('GET /store/', { status: 503 });
  const link = `https://loja.norv.example/${linkText}/p?skuId=0`;
  expect(await resolveProductIdFromChatUrl(link)).toBe(productId);
  const searches = sandbox.requests('products/search').map(({ route }) => route);
  expect(searches.map((route) => route.replace('/api/catalog_system/pub/products', ''))).toEqual([
    'GET /store/search?fq=skuId:0',
    'GET /proxy/search?fq=skuId:0',
    `GET /store/search/${linkText}/p`,
    `GET /proxy/search/${linkText}/p`,
  ]);
});
