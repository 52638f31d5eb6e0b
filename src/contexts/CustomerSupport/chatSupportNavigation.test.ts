import { renderHook } from '@testing-library/react-native';
import {
  navigateToChatCustomerService,
  openProtocolCta,
  resumeChatProtocolAfterLogin,
  useReturnToChatOnBack,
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
  expect(navigate.mock.calls.slice(1)).toEqual([inHome('NewProtocol'), inHome('CustomerService')]);
});

test.each([
  ['GO_BACK', 1],
  ['POP', 1],
  ['POP_TO', 0],
  ['RESET', 0],
])('the action %s is turned into a return to the chat %i time(s)', async (type, times) => {
  const preventDefault = jest.fn();
  const addListener = jest.fn();
  const remove = (action: string) =>
    addListener.mock.lastCall[1]({ preventDefault, data: { action: { type: action } } });
  const navigation = {
    addListener,
    getState: () => ({ index: 1 }),
    goBack: () => remove('GO_BACK'),
  };
  await renderHook(() => useReturnToChatOnBack(navigation as never, true));
  remove(type);
  expect(preventDefault).toHaveBeenCalledTimes(times);
  expect(navigate.mock.calls.map(([, { screen }]) => screen)).toEqual(
    Array(times).fill('chatStack'),
  );
});
