/*
 * Checks how chat links are recognised and where the support shortcuts lead. Navigation is
 * replaced by a mock on the shared ref, so the tests compare the recorded calls instead of
 * rendering screens.
 */
import {
  navigateToChatCustomerService,
  openProtocolCta,
  resumeChatProtocolAfterLogin,
} from './chatSupportNavigation';
import * as links from './supportLinks';
import { navigationRef } from '@/navigation/navigationRef';

const navigate = jest.fn();
const inHome = (screen: string) => [
  'homepage',
  { screen: 'home', params: { screen, params: { fromChat: true } } },
];

beforeEach(() => {
  navigate.mockClear();
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  jest.spyOn(navigationRef, 'navigate').mockImplementation(navigate);
});

// Labels ignore case and outer spaces but must match whole, except that "novo protocolo" may
// appear anywhere. The ticket addresses need their leading slash.
test.each([
  ['isCustomerServiceCtaLabel', ' FALE conosco ', true],
  ['isCustomerServiceCtaLabel', 'fale conosco agora', false],
  ['isCustomerServiceCtaUrl', 'https://loja.test/Fale-Conosco', true],
  ['isProtocolCtaLabel', 'ABRIR PROTOCOLO', true],
  ['isProtocolCtaLabel', 'abrir protocolos', false],
  ['isProtocolCtaLabel', 'Crie um novo protocolo aqui', true],
  ['isProtocolCtaUrl', 'https://loja.test/nova-solicitacao?a=1', true],
  ['isProtocolCtaUrl', 'nova-solicitacao', false],
] as const)('%s(%j) is %s', (name, text, expected) => {
  expect({ ...links }[name](text)).toBe(expected);
});

test('a guest who asks for a ticket logs in first, and only that request is resumed', () => {
  openProtocolCta(false);
  const [[stack, { params }]] = navigate.mock.calls;
  expect([stack, params.back.screen]).toEqual(['loginStack', 'ChatDetail']);
  expect(resumeChatProtocolAfterLogin('menu')).toBe(false);
  expect(resumeChatProtocolAfterLogin(params.backTo)).toBe(true);
  navigateToChatCustomerService();
  // The first call was the login. Exactly two more may follow, which also proves that resuming
  // with 'menu' did not navigate.
  expect(navigate.mock.calls.slice(1)).toEqual([inHome('NewProtocol'), inHome('CustomerService')]);
});
