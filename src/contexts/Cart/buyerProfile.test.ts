import { customers } from '../../../sandbox/customers/data/customers.ts';
import { clientProfile } from './buyerProfile';

const { company, adult } = customers;

test.each([
  ['a person', adult.record, { documentType: 'cpf', document: adult.record.document }],
  [
    'a company, also without a type',
    { ...company.record, documentType: null },
    {
      documentType: 'cnpj',
      document: company.record.corporateDocument,
      stateInscription: 'Isento',
      corporatePhone: company.record.businessPhone,
    },
  ],
  ['nobody in particular', {}, { corporateName: '', isCorporate: false, documentType: 'cpf' }],
])('the profile of %s has the right document', (_, customer, profile) => {
  expect(clientProfile(customer)).toMatchObject(profile);
});
