/*
 * Prints an order as a one-page invoice. `invoicePdf` turns the order into lines of text, and
 * `pdfOf` writes the PDF by hand: five numbered objects, a table of their byte offsets and a
 * trailer that points to that table.
 */
import type { ordersOf } from './orders.ts';

type Order = ReturnType<typeof ordersOf>[number];

const reais = (cents: number) =>
  (cents / 100).toLocaleString('pt-BR', { style: 'currency', currency: 'BRL' });

export function invoicePdf({ orderId, items, totals, value, packageAttachment }: Order): Buffer {
  // The order must be invoiced, as `packages` is empty before that and this line would throw. The
  // invoice route meets this by finding orders through their package's key.
  const { invoiceKey, issuanceDate } = packageAttachment.packages[0]!;
  return pdfOf([
    'Nota Fiscal Eletrônica (sem valor fiscal)',
    '',
    `Pedido ${orderId}`,
    `Chave de acesso ${invoiceKey}`,
    `Emitida em ${new Date(issuanceDate).toLocaleDateString('pt-BR', { timeZone: 'America/Sao_Paulo' })}`,
    '',
    ...items.map((item) => `${item.quantity} x ${item.name}: ${reais(item.sellingPrice)}`),
    '',
    `Frete ${reais(totals.find(({ id }) => id === 'Shipping')!.value)}`,
    `Total ${reais(value)}`,
  ]);
}

/** One A4 page of text. The file is Latin-1, so a character's index is also its byte offset. */
export function pdfOf(lines: string[]): Buffer {
  // Parentheses delimit a PDF string and a backslash escapes, so all three get a backslash.
  const escape = (line: string) => line.replace(/[^ -ÿ]/g, '?').replace(/[\\()]/g, '\\$&');
  const text = lines.map((line) => `(${escape(line)}) '`).join('\n');
  const stream = `BT /F1 11 Tf 18 TL 50 800 Td\n${text}\nET`;
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R >> >> >>',
    `<< /Length ${stream.length} >>\nstream\n${stream}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding /WinAnsiEncoding >>',
  ];
  let body = '%PDF-1.4\n';
  let table = `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n`;
  objects.forEach((object, at) => {
    // Must run before `body` grows, since its length is where this object starts. The first gets
    // 0000000009, just after the 9-byte header.
    table += `${String(body.length).padStart(10, '0')} 00000 n \n`;
    body += `${at + 1} 0 obj\n${object}\nendobj\n`;
  });
  const trailer = `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${body.length}\n%%EOF\n`;
  return Buffer.from(body + table + trailer, 'latin1');
}
