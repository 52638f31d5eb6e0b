import { addMethod, string } from 'yup';
import { validateEmail } from './validators';

// The library's own e-mail rule is laxer than the shop's, so forms take the library from here.
// An empty field passes: whether it must be filled in is a rule of its own.
addMethod(string, 'email', function email(message) {
  return this.test('email', message, (text) => !text || validateEmail(text));
});

export * from 'yup';
