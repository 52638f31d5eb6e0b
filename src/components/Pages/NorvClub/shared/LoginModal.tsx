/*
 * Invites a guest to log in, and leaves the frame around it to the dialog that renders it.
 */
import { DialogText, DialogTitle } from './ClubDialog';
import { useOpenLogin } from './useClubLogin';
import { NorvButton } from '@/components/Shared/NorvButton';

/** The content of a club dialog that needs a login. */
export function LoginModal({ handleCloseModal }: { handleCloseModal(): void }) {
  const openLogin = useOpenLogin();

  // Closing after the navigation call keeps the club dialog from still being open when the
  // customer comes back.
  function handlePressLogin() {
    openLogin();
    handleCloseModal();
  }

  return (
    <>
      <DialogTitle>
        Cadastre-se e tenha acesso a benefícios exclusivos em troca de pontos
      </DialogTitle>
      <DialogText>Para acessar o programa de pontos é necessário fazer login</DialogText>
      <NorvButton variant="action" uppercase onPress={handlePressLogin}>
        Acessar
      </NorvButton>
    </>
  );
}
