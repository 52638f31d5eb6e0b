import { addMethod, string } from 'yup';
import { validateEmail } from './validators';

// Yup's e-mail rule is laxer than the shop's, so forms import yup from this module. An empty field
// passes; use `required` to reject it.
addMethod(string, 'email', function email(message) {
  return this.test('email', message, (text) => !text || validateEmail(text));
});

export * from 'yup';
