import { useState } from 'react';
import { handleRequestError } from '@/components/Shared/messages';
import { showDialog } from '@/platform/dialog';
import { openFile } from '@/platform/openFile';
import { askStoragePermission } from '@/platform/storagePermission';
import { getNF } from '@/services/orders/invoices';
import { sameCustomer } from '@/services/session/currentCustomer';
import { useSubmit } from '@/stores/useSubmit';

async function hasStoragePermission(): Promise<boolean> {
  try {
    if (await askStoragePermission()) return true;
    showDialog({
      title: 'Permissão não concedida',
      text: 'A permissão de acesso aos seus arquivos não foi concedida na primeira tentativa ou está negada permanentemente. \n\nAcesse as configurações do seu celular, verifique nas permissões do aplicativo e permita acessar os arquivos.',
    });
  } catch {
    showDialog({ title: 'Erro na solicitação da concessão da permissão.' });
  }
  return false;
}

async function getAndOpenNF(invoiceKey: string, orderId: string): Promise<void> {
  const isSameCustomer = sameCustomer();
  const base64 = await getNF(invoiceKey);
  const name = `norv-notafiscal-${encodeURIComponent(orderId)}.pdf`;
  if (isSameCustomer()) await openFile({ name, type: 'application/pdf', base64 });
}

/** Downloads an order's invoice and hands it to the device's PDF viewer. */
export function useInvoice(orderId: string, invoiceKey?: string) {
  const [isDownloading, setIsDownloading] = useState(false);
  const { submit } = useSubmit(async () => {
    if (!invoiceKey || !(await hasStoragePermission())) return;
    setIsDownloading(true);
    await getAndOpenNF(invoiceKey, orderId).catch(() =>
      handleRequestError('Não foi possível abrir a nota fiscal.'),
    );
    setIsDownloading(false);
  });
  return { openInvoice: submit, isDownloading };
}
