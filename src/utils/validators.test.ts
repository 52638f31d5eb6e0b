import {
  hasSpecial,
  validateBirthdate,
  validateCNPJ,
  validateCPF,
  validateEmail,
  validateName,
  validatePassword,
  validatePhone,
  validateRegistrationPhone,
} from './validators';

// Each row holds the rule, the accepted values and the rejected values.
test.each<[(text: string) => boolean, string[], string[]]>([
  [hasSpecial, ['a b', 'a~', 'a`', 'a@', 'a[', 'a_', 'a/'], ['aZ09', 'ação', 'a€']],
  [
    validateEmail,
    ['ana.souza+loja@exemplo.com.br', 'A_%-1@a-b.co'],
    ['ana@exemplo', 'ana@exemplo.c', 'ana@exemplo.c0m', 'ana@.com', 'a b@c.com', 'ana@a.com '],
  ],
  [validateName, ['Li Wu', ' Ana  Souza '], ['Ana', ' Ana ', '', '  ']],
  [validatePhone, ['(11) 3456-7890', '+55 11 98765-4321'], ['11 3456-789', '']],
  [
    validateRegistrationPhone,
    ['(11) 98765-4321', '1134567890', '11-3456 7890'],
    ['113456789', '+5511987654321', ''],
  ],
  [
    validateBirthdate,
    ['29/02/2000', '29.2.24', '1-1-99', '31/12/1600', '30/04/2001', '28/02/1900'],
    [
      '29/02/1900',
      '29/02/00',
      '30/02/2000',
      '31/04/2001',
      '1/1/199',
      '01/01-2000',
      '01/01/1599',
      '00/01/2000',
      '01/13/2000',
      ' 01/01/2000',
      '01/01/2000\n',
      '2000/01/01',
    ],
  ],
  [
    validateCPF,
    ['529.982.247-25', '52998224725', '100.000.001-08'],
    ['529.982.247-24', '529.982.247-15', '111.111.111-11', '5299822472', ''],
  ],
  [
    validateCNPJ,
    ['11.222.333/0001-81', '11222333000181'],
    ['11.222.333/0001-80', '11.222.333/0001-91', '00000000000000', '1122233300018', ''],
  ],
])('%p', (rule, accepted, refused) => {
  expect(accepted.filter((text) => !rule(text))).toEqual([]);
  expect(refused.filter(rule)).toEqual([]);
});

test.each([
  ['Senha-forte', 'Senha-forte', true],
  ['Senha forte', 'Senha forte', true],
  ['Senha-forte', 'senha-forte', false],
  ['Senhaforte1', 'Senhaforte1', false],
  ['senha-forte', 'senha-forte', false],
  ['Senha-f', 'Senha-f', false],
])('password %p confirmed by %p: %p', (password, confirmation, valid) => {
  expect(validatePassword(password, confirmation)).toBe(valid);
});
