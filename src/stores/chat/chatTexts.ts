import { OPENING_TEXTS } from './chatMessages';

export const CHAT_TEXTS = {
  ...OPENING_TEXTS,
  privacyNoticePrefix:
    'Ao continuar neste canal, você concorda com o uso das suas informações, que serão tratadas conforme a nossa ',
  privacyNoticeLink: 'Política de Privacidade',
  privacyNoticeSuffix: '.',
  captureName: 'Por favor informe seu nome?',
  capturePhone: 'Por favor informe seu telefone?',
  invalidName: 'Nome inválido. Por favor, insira novamente.',
  invalidPhone: 'Telefone inválido. Por favor, insira novamente.',
  beforeAttendant: (name: string) =>
    `Ótimo, ${name}! Antes de direcioná-lo para um atendente Norv, por favor, poderia nos contar um pouco sobre sua dúvida?`,
  chatUnavailable: 'No momento, o chat está indisponível. Por favor, retorne mais tarde. Obrigado.',
  outOfHours: 'Fora do horário de atendimento. Tente novamente mais tarde.',
  startFailed: 'Não foi possível iniciar o atendimento. Tente novamente.',
  stepFailed: 'Não foi possível continuar o atendimento. Tente novamente.',
  notValidated: 'Não foi possível validar sua conexão. Tente novamente.',
  connectionError: 'Erro na conexão. Tente novamente.',
  reconnectFailed: 'Não foi possível reconectar ao chat. Verifique sua conexão.',
  surveyTitle: 'Avaliação do atendimento',
  surveySubmit: 'Avaliar atendimento',
  surveySkip: 'Sair sem avaliar',
  surveyEvaluate: 'Avaliar atendimento',
  surveyThanks: 'A Norv agradece seu contato!',
  sessionClosed: 'Seu atendimento foi encerrado',
  newAttendance: 'Novo atendimento',
};
