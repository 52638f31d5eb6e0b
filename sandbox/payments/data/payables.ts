/** Pix codes, boletos and their payment pages. Money in cents. */

const reais = (value: number) => (value / 100).toFixed(2);

/** A Pix copy-and-paste code: each field is its id, its length and its value. */
export function pixCode(paymentId: string, value: number): string {
  const field = (id: string, text: string) => id + String(text.length).padStart(2, '0') + text;
  const account = field('00', 'br.gov.bcb.pix') + field('01', paymentId);
  return [
    field('00', '01'),
    field('26', account),
    field('52', '0000'),
    field('53', '986'),
    field('54', reais(value)),
    field('58', 'BR'),
    field('59', 'NORV SANDBOX'),
    field('60', 'SAO PAULO'),
    field('62', field('05', '***')),
    field('63', '0000'),
  ].join('');
}

/** Modulo 11 with weights 2 to 9 from the right; a boleto's check digit is never 0. */
function checkDigit(digits: string): number {
  const sum = [...digits]
    .reverse()
    .reduce((total, each, at) => total + Number(each) * (2 + (at % 8)), 0);
  const digit = 11 - (sum % 11);
  return digit > 9 ? 1 : digit;
}

/** A boleto as the gateway returns it: its URL, and the bank's response with the barcode. */
export function boletoOf(url: string, value: number) {
  const bank = '2379';
  const rest = `1000${String(value).padStart(10, '0')}${'0810090000012345678901230'}`;
  const barCodeImageNumber = bank + checkDigit(bank + rest) + rest;
  return [
    { name: 'BankIssuedInvoiceUrl', value: url },
    { name: 'authorizationConnectorResponse', value: JSON.stringify({ barCodeImageNumber }) },
  ];
}

export const paymentPage = (name: string, value: number) => `<!doctype html>
<html lang="pt-BR"><meta name="viewport" content="width=device-width"><title>${name}</title>
<body style="font: 18px sans-serif; padding: 24px"><h1>${name}</h1>
<p>Valor: R$ ${reais(value).replace('.', ',')}</p><p>Esta é uma página de teste: nada será cobrado.</p>`;
