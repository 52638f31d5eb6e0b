import { handleChatLinkPress } from './chatLinks';
import { parseRichHtml } from './chatRichText';
import { pickImageFromGallery } from './pickImageFromGallery';
import { navigate } from '@/navigation/navigationRef';
import { dialogs } from '@/platform/dialog';
import { openAddress } from '@/platform/openAddress';
import { photos } from '@/platform/photos';
import { getChatSession, updateChatSession } from '@/stores/chat/chatSession';

jest.mock('@/navigation/navigationRef');
jest.mock('@/platform/openAddress', () => ({ openAddress: jest.fn(async () => {}) }));

beforeEach(() => updateChatSession({ isChatScreenFocused: true }));

test.each([
  ['Veja (www.a.br/x).', ['text Veja (', 'link www.a.br/x https://www.a.br/x', 'text ).']],
  [
    '<STRONG>em http://a.br</strong><b>b</b>',
    ['bold em ', 'link http://a.br http://a.br', 'text b'],
  ],
  ['<a href="//a.br" x="1"><i>um</i>  link</a>', ['link um link https://a.br']],
  ['<a href="tel:1">duas\nlinhas</a>', ['text duas linhas']],
  [
    ' <strong>Dias</strong>\n <strong>úteis </strong><a href="//a.br">aqui </a> já ',
    ['bold Dias', 'text  ', 'bold úteis', 'text  ', 'link aqui https://a.br', 'text  já '],
  ],
  [
    '<p>Até <strong>7</strong><br/><strong>dias</strong></p><p>úteis</p>',
    ['text Até ', 'bold 7', 'text  ', 'bold dias', 'text  ', 'text úteis'],
  ],
  ['<img src=x onerror="f()">1 < 2', ['text 1 ', 'text <', 'text  2']],
  [
    '<p>Ana <ana@a.br></p> <http://a.br/x>.',
    [
      'text Ana ',
      'text <',
      'text ana@a.br>',
      'text  ',
      'text <',
      'link http://a.br/x http://a.br/x',
      'text >.',
    ],
  ],
])('the markup %j is cut into runs', (markup, runs) => {
  expect(parseRichHtml(markup).map((run) => Object.values(run).join(' '))).toEqual(runs);
});

test.each([
  ['www.a.br', 'https://www.a.br'],
  ['tel:0800', 'tel:0800'],
  ['whatsapp://send', 'whatsapp://send'],
  ['https://loja.norv.example/nada/p', 'https://loja.norv.example/nada/p'],
  [' JavaScript:alert(1)', undefined],
  ['file:///etc/passwd', undefined],
  ['intent://scan#Intent;end', undefined],
])('the link %j opens %j outside the app', async (url, opened) => {
  jest.mocked(openAddress).mockClear();
  await handleChatLinkPress(url, 'aqui');
  expect(jest.mocked(openAddress).mock.calls[0]?.[0]).toBe(opened);
});

test('an anchor with a relative product path opens the product, unless the chat was left', async () => {
  const [anchor] = parseRichHtml('<a href="/prod/12">este</a>');
  await handleChatLinkPress(anchor!.href!, anchor!.value);
  expect(jest.mocked(navigate).mock.lastCall?.[1]).toMatchObject({
    params: { screen: 'ProductDetailsPage', params: { productId: '12' } },
  });

  jest.mocked(navigate).mockClear();
  const opening = handleChatLinkPress('/prod/13', 'este');
  updateChatSession({ isChatScreenFocused: false });
  await opening;
  expect(navigate).not.toHaveBeenCalled();
});

test.each([
  [{ base64: 'AAAA', size: 2_097_152 }, 'imagem.jpg', undefined],
  [
    { base64: 'AAAA', size: 2_097_153 },
    undefined,
    'Arquivo selecionado é muito grande, limite é 2MB',
  ],
  [{}, undefined, 'Não foi possível obter o arquivo.'],
])('picking the photo %j', async (photo, selected, alert) => {
  jest.spyOn(photos, 'pick').mockResolvedValue([{ uri: 'file:///a', ...photo }]);
  await pickImageFromGallery();
  expect([getChatSession().selectedFile?.name, dialogs.current()?.text]).toEqual([selected, alert]);
  dialogs.dismiss();
});
