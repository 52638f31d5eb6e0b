/*
 * Guards the rendering cost of a long chat by counting the calls of a mocked row entrance while
 * text is typed and when a message arrives.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ChatFooter } from './parts/ChatFooter';
import { MessageList } from './parts/MessageList';
import { ChatAnimatedEntrance } from './rows/ChatAnimatedEntrance';
import { addAgentMessage, updateChatSession } from '@/stores/chat/chatSession';

// Every row renders one entrance, so its calls count the rows' renders.
jest.mock('./rows/ChatAnimatedEntrance', () => ({
  ChatAnimatedEntrance: jest.fn(({ children }) => children),
}));

test('with 300 rows, typing renders no row and a new row renders only itself', async () => {
  updateChatSession({ isChatOnline: true, interactionPhase: 'chatting' });
  for (let at = 0; at < 300; at++) addAgentMessage(`Mensagem ${at}`);
  await render(
    <NavigationContainer>
      <MessageList />
      <ChatFooter />
    </NavigationContainer>,
  );
  // Forgets the calls of the first render, so that the counts below start at 0.
  const rows = jest.mocked(ChatAnimatedEntrance).mockClear();

  await fireEvent.changeText(screen.getByPlaceholderText('Envie uma mensagem'), 'Oi');
  // Shows that the typing took effect, without which zero calls would prove nothing.
  expect(screen.getByDisplayValue('Oi')).toBeTruthy();
  expect(rows).toHaveBeenCalledTimes(0);

  await act(() => addAgentMessage('Nova'));
  expect(screen.getByText('Nova')).toBeTruthy();
  // Typing added no calls, so this one belongs to the new row.
  expect(rows).toHaveBeenCalledTimes(1);
});
