import { dialogs, showDialog } from '.';

test('dialogs are queued, including one that a button opens', () => {
  const seen: (string | undefined)[] = [];
  dialogs.subscribe(() => seen.push(dialogs.current()?.title));

  const retry = { label: 'Tentar novamente', onPress: () => showDialog({ title: 'terceiro' }) };
  showDialog({ title: 'primeiro', buttons: [retry] });
  showDialog({ title: 'segundo' });
  dialogs.dismiss(retry);
  dialogs.dismiss(dialogs.current()?.buttons[0]);
  dialogs.dismiss();

  expect(seen).toEqual([...['primeiro', 'primeiro', 'segundo', 'segundo', 'terceiro'], undefined]);
});
