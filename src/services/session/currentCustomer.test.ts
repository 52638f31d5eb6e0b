import {
  endGuestSession,
  forgetCustomer,
  sameCustomer,
  sameVisitor,
  setCurrentCustomer,
} from './currentCustomer';

function logInAsGuest() {
  endGuestSession();
  setCurrentCustomer('ana@exemplo.com.br');
}

test.each([
  ['a guest logs in', '', logInAsGuest, [false, true]],
  ['a customer logs out', 'ana@exemplo.com.br', forgetCustomer, [false, false]],
  [
    'another customer logs in',
    'ana@exemplo.com.br',
    () => setCurrentCustomer('rui@exemplo.com.br'),
    [false, false],
  ],
])('when %s', async (_what, before, change, [isSameCustomer, isSameVisitor]) => {
  await forgetCustomer();
  setCurrentCustomer(before);
  const tests = [sameCustomer(), sameVisitor()];
  await change();
  expect(tests.map((isSame) => isSame())).toEqual([isSameCustomer, isSameVisitor]);
});
