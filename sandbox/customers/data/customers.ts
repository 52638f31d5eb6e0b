// Invented customers, one for each purchase gate, in the platform's record format.

/** The access code of every simulated e-mail. */
export const MAILED_CODE = '123456';

const PASSWORD = 'Norv@1234';

/** A birth date relative to today, so that the minor stays a minor. */
function yearsAgo(years: number): string {
  const day = new Date();
  day.setUTCFullYear(day.getUTCFullYear() - years, 0, 15);
  return `${day.toISOString().slice(0, 10)}T00:00:00`;
}

function person(id: string, firstName: string, lastName: string, document: string, age: number) {
  return {
    id,
    firstName,
    lastName,
    document,
    documentType: 'cpf',
    phone: '+5511900000000',
    homePhone: '+5511900000000',
    birthDate: yearsAgo(age),
    isCorporate: false,
    isLGPDOptIn: true,
    isSMSOptIn: false,
    isNewsletterOptIn: false,
  };
}

/** The fields that a successful age verification writes to the record. */
const verified = (document: string, age: number) => ({
  ageVerificationStatus: 'verified',
  ageAdultSince: yearsAgo(age - 18).slice(0, 10),
  ageVerifiedDocument: document,
});

const paulista = {
  addressName: 'Casa',
  postalCode: '01310100',
  street: 'Avenida Paulista',
  number: '1500',
  complement: 'Apto 82',
  reference: '',
  neighborhood: 'Bela Vista',
  city: 'São Paulo',
  state: 'SP',
};

const quinze = {
  addressName: 'Trabalho',
  postalCode: '80020310',
  street: 'Rua XV de Novembro',
  number: '270',
  complement: '',
  reference: 'Em frente à praça',
  neighborhood: 'Centro',
  city: 'Curitiba',
  state: 'PR',
};

export interface Customer {
  /** The description that `npm start` prints. */
  who: string;
  email: string;
  password: string;
  record: { id: string; document?: string; corporateDocument?: string; [field: string]: unknown };
  addresses: (typeof paulista)[];
}

export const customers = {
  adult: {
    who: 'maior de idade, com dois endereços',
    email: 'maria@exemplo.com.br',
    password: PASSWORD,
    record: {
      ...person('cl-maria', 'Maria', 'Lima', '10293847541', 34),
      ...verified('10293847541', 34),
    },
    addresses: [paulista, quinze],
  },
  minor: {
    who: 'menor de idade',
    email: 'pedro@exemplo.com.br',
    password: PASSWORD,
    record: {
      ...person('cl-pedro', 'Pedro', 'Alves', '31415926590', 15),
      ...verified('31415926590', 15),
    },
    addresses: [paulista],
  },
  unverified: {
    who: 'idade ainda não verificada (na Receita Federal: 02/11/1998)',
    email: 'rita@exemplo.com.br',
    password: PASSWORD,
    record: person('cl-rita', 'Rita', 'Campos', '27182818205', 27),
    addresses: [quinze],
  },
  mismatch: {
    who: 'dados divergentes (na Receita Federal: 21/03/1984)',
    email: 'joao@exemplo.com.br',
    password: PASSWORD,
    record: {
      ...person('cl-joao', 'João', 'Nunes', '16180339805', 41),
      ageVerificationStatus: 'mismatch',
    },
    addresses: [paulista],
  },
  company: {
    who: 'empresa (CNPJ)',
    email: 'compras@exemplo.com.br',
    password: PASSWORD,
    record: {
      ...person('cl-compras', 'Helena', 'Prado', '14142135651', 45),
      documentType: 'cnpj',
      isCorporate: true,
      corporateDocument: '10293847000165',
      corporateName: 'Prado Papelaria Ltda.',
      tradeName: 'Papelaria Prado',
      stateRegistration: 'Isento',
      businessPhone: '+551130000000',
    },
    addresses: [{ ...paulista, addressName: 'Loja' }],
  },
  manyOrders: {
    who: 'muitos pedidos',
    email: 'bruno@exemplo.com.br',
    password: PASSWORD,
    record: {
      ...person('cl-bruno', 'Bruno', 'Teixeira', '17320508052', 38),
      ...verified('17320508052', 38),
      // Old records hold the CPF as it was typed.
      document: '173.205.080-52',
    },
    addresses: [quinze],
  },
  noOrders: {
    who: 'nenhum pedido e nenhum endereço',
    email: 'carla@exemplo.com.br',
    password: PASSWORD,
    record: {
      ...person('cl-carla', 'Carla', 'Dias', '22360679767', 22),
      ...verified('22360679767', 22),
    },
    addresses: [],
  },
  oddCharacters: {
    who: 'e-mail e senha com caracteres especiais',
    email: 'ana+loja@exemplo.com.br',
    password: 'R&S+100%Ok',
    record: {
      ...person('cl-ana', 'Ana', 'Souza', '26457513182', 30),
      ...verified('26457513182', 30),
    },
    addresses: [paulista],
  },
} satisfies Record<string, Customer>;

export const allCustomers: Customer[] = Object.values(customers);

export const digits = (text: unknown): string => String(text ?? '').replace(/\D/g, '');

/** An adult whom the registry knows and who has no account yet. */
export const newcomer = { cpf: '577.215.664-01', birthDate: '10/06/1995' };

/** As the shop's staff typed them. */
export const blockedEmailDomains = ['descartavel.com', ' Temporario.com.br ', '', null];

/** The federal registry's birth date by CPF. */
export const registry: Record<string, string> = {
  ...Object.fromEntries(
    allCustomers.map(({ record }) => [
      digits(record.document),
      String(record.birthDate).slice(0, 10),
    ]),
  ),
  // Rita's and João's records have a different date than the registry.
  [customers.unverified.record.document]: '1998-11-02',
  [customers.mismatch.record.document]: '1984-03-21',
  // Free for a sign-up: an adult and a minor.
  [digits(newcomer.cpf)]: newcomer.birthDate.split('/').reverse().join('-'),
  '69314718050': yearsAgo(16).slice(0, 10),
};
