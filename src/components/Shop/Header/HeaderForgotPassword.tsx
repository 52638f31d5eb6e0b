import { HeaderTextCenter } from './HeaderTextCenter';

export const HeaderForgotPassword = () => (
  <HeaderTextCenter>Não sei a minha senha</HeaderTextCenter>
);
