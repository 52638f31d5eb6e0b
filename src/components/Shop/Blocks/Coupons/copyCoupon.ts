import { handleRequestError, handleRequestSuccess } from '@/components/Shared/messages';
import { clipboard } from '@/platform/clipboard';

export const copyCoupon = (code: string) =>
  clipboard.copy(code).then(
    () => handleRequestSuccess('Cupom copiado com sucesso!'),
    () => handleRequestError('Não foi possível copiar o cupom.'),
  );
