/**
 * Defines the trade-in questionnaire as a tree in which an answer's next is the question that
 * follows it, and an answer without one ends the path. The constants run from the last question to
 * the first because each must exist before the rows that point to it. Only the notebook leads
 * further, while the questions on its condition stand in a separate flat list.
 */
export interface Question {
  id: number;
  text: string;
  parameter: string;
  answers: Answer[];
}

export interface Answer {
  /** Unique across all questions. */
  id: number;
  text: string;
  /** Equipment: the reais that it adds. Condition: the share of the value that remains. */
  worth: number;
  next?: Question;
}

type Row = [text: string, worth: number, next?: Question];

/**
 * An answer's id is the question's id times 100 plus its place from 1, so "HD de 1 TB", second in
 * question 5, is 502. Reordering rows therefore changes ids.
 */
const question = (id: number, parameter: string, text: string, rows: Row[]): Question => ({
  id,
  text,
  parameter,
  answers: rows.map(([text, worth, next], at) => ({ id: id * 100 + at + 1, text, worth, next })),
});

const storage = question(5, 'Armazenamento', 'Qual é o armazenamento?', [
  ['HD de 500 GB', 0],
  ['HD de 1 TB', 20],
  ['SSD de 256 GB', 45],
  ['SSD de 512 GB ou mais', 110],
]);

const memory = question(4, 'Memória', 'Quanto há de memória RAM?', [
  ['4 GB', 0, storage],
  ['8 GB', 50, storage],
  ['16 GB ou mais', 140, storage],
]);

const processor = question(3, 'Processador', 'Qual é o processador?', [
  ['Tarsus T2', 0, memory],
  ['Tarsus T4', 120, memory],
  ['Tarsus T6', 250, memory],
  ['Tarsus T8 ou T9', 430, memory],
]);

const BY_SIZE = { 'Tela de 14"': 280, 'Tela de 15,6"': 320 };

const MODELS: Record<string, Record<string, number>> = {
  Norv: { 'Zelo 14"': 380, 'Zelo 15,6"': 420, 'Alísio 14"': 600, 'Dobra 14"': 680 },
  Samsung: { ...BY_SIZE, 'Ultrafino 13"': 560 },
  DELL: { ...BY_SIZE, 'Empresarial 14"': 520, 'Gamer 15,6"': 790 },
  'Sony Vaio': BY_SIZE,
  HP: { ...BY_SIZE, 'Empresarial 14"': 480 },
  Asus: { ...BY_SIZE, 'Gamer 15,6"': 760 },
  Lenovo: { ...BY_SIZE, '2 em 1': 540 },
  Positivo: { 'Tela de 14"': 150, '2 em 1': 170 },
  CCE: { 'Tela de 14"': 70 },
  Philco: { 'Tela de 14"': 90 },
};

const brand = question(
  2,
  'Marca',
  'Qual é a marca?',
  Object.entries(MODELS).map(([name, models], at) => {
    // Every model leads to the same processor question, so the ids from there on don't depend on
    // the model. The model questions themselves take ids 20 to 29, one for each brand, clear of
    // the conditions from 51 on.
    const rows = Object.entries(models).map(([model, worth]): Row => [model, worth, processor]);
    return [name, 0, question(20 + at, 'Modelo', 'Qual é o modelo?', rows)];
  }),
);

export const equipmentType = question(1, 'Tipo de Equipo', 'Tipo de equipamento', [
  ['Desktop', 0],
  ['Notebook', 0, brand],
  ['Tablet', 0],
]);

export const notebookConditions = [
  question(51, 'Funcionamento', 'O notebook liga normalmente?', [
    ['Liga e funciona', 1],
    ['Só funciona na tomada', 0.75],
    ['Não liga', 0],
  ]),
  question(52, 'Tela', 'Como está a tela?', [
    ['Sem riscos nem manchas', 1],
    ['Com riscos leves', 0.9],
    ['Trincada ou com manchas', 0.5],
  ]),
  question(53, 'Carcaça', 'Como está a carcaça?', [
    ['Como nova', 1],
    ['Com marcas de uso', 0.9],
    ['Amassada ou quebrada', 0.6],
  ]),
];
