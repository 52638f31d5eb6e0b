/*
 * Turns the form's values and the flow state into the order sent to the trade-in service.
 * Equipment answers and photos come from the flow, and the client's details from the form.
 * Building it is asynchronous because each photo is read and encoded first.
 */
import type { PersonalDataValues } from './personalDataSchema';
import { answerId, answerText, chosenAnswer } from '@/contexts/SmartExchange/flowOperations';
import type { SmartExchangeState } from '@/contexts/SmartExchange/SmartExchangeProvider';
import { readAsBase64 } from '@/platform/readFile';
import type { TradeInServicePayload } from '@/services/tradeIn/tradeIn';
import { extractNumbers } from '@/utils/formatters';

/**
 * Sent as a string with empty details. The form shows the payment method as fixed, so there is no
 * choice to carry over.
 */
const VOUCHER = '3';

/** The partner is told that every picture is a JPEG, whatever its format. */
const toImage = async (side: string, uri: string) => ({
  fileName: uri.split('/').at(-1)!.split('.')[0] || side,
  fileType: 'jpg',
  blob: `data:image/jpeg;base64,${await readAsBase64(uri)}`,
});

/** Rejects when a photo can't be read. It has no price: the partner prices the answers itself. */
export async function buildServicePayload(
  values: PersonalDataValues,
  { specAnswers, aestheticsQuestions, aestheticsAnswers, photos }: SmartExchangeState,
): Promise<TradeInServicePayload> {
  // Sides without a photo are skipped, and the rest are read in parallel with their order kept. A
  // file name ends at its first dot: "photos/front.1.png" gives "front", while ".png" gives an
  // empty name and falls back to the side.
  return {
    equip: {
      characteristics: specAnswers.map(({ idPregunta, parametro, idRespuesta, valor }) => ({
        idQuestion: Number(idPregunta),
        param: parametro,
        idAnswer: idRespuesta,
        answer: valor,
      })),
      aesthetics: aestheticsQuestions.map((question) => {
        // An unanswered question is sent with its first option, so each question needs at least
        // one. Normally this isn't reached, as the condition step blocks its button until all are
        // answered.
        const option = chosenAnswer(question, aestheticsAnswers) ?? question.respuestas[0]!;
        return {
          idQuestion: question.pregunta.idPregunta,
          param: question.pregunta.parametro,
          idAnswer: answerId(option),
          answer: answerText(option),
        };
      }),
    },
    client: {
      name: values.name,
      email: values.email,
      cpf: values.document,
      phone: values.phone,
      zipCode: extractNumbers(values.zipCode),
      address: values.street,
      number: values.number,
      complement: values.complement,
      province: values.neighborhood,
      city: values.city,
      uf: values.state,
      serial: values.serial,
    },
    payment: { type: VOUCHER, details: {} },
    images: await Promise.all(
      Object.entries(photos).flatMap(([side, uri]) => (uri ? [toImage(side, uri)] : [])),
    ),
  };
}
