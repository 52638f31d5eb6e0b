/*
 * Copies a coupon's code through `copyText`, with messages for success and failure.
 */
import { copyText } from '@/components/Shared/copyText';

export const copyCoupon = (code: string) =>
  copyText(code, 'Cupom copiado com sucesso!', 'Não foi possível copiar o cupom.');
