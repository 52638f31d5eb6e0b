/**
 * Holds the sandbox's postal codes as compact tuples and turns them into objects with named
 * fields, which the lookup routes and the search page read. The last four places of a row are all
 * strings, so the compiler can't notice when two of them are swapped. Codes are written with their
 * hyphen, and the lookups strip it before they compare. A place without a street keeps empty
 * strings in the street and neighborhood positions, which the search page leaves out of its text.
 * Lookups take the first match, so a second row with the same code would never be found by them.
 */
type Row = [cep: string, street: string, neighborhood: string, city: string, state: string];

// A small town has a single postal code and no street.
const rows: Row[] = [
  ['01001-000', 'Praça da Sé', 'Sé', 'São Paulo', 'SP'],
  ['01310-100', 'Avenida Paulista', 'Bela Vista', 'São Paulo', 'SP'],
  ['04538-133', 'Avenida Brigadeiro Faria Lima', 'Itaim Bibi', 'São Paulo', 'SP'],
  ['05407-002', 'Rua Cardeal Arcoverde', 'Pinheiros', 'São Paulo', 'SP'],
  ['13010-050', 'Rua Barão de Jaguara', 'Centro', 'Campinas', 'SP'],
  ['11060-001', 'Avenida Ana Costa', 'Gonzaga', 'Santos', 'SP'],
  ['20040-002', 'Avenida Rio Branco', 'Centro', 'Rio de Janeiro', 'RJ'],
  ['22021-001', 'Avenida Atlântica', 'Copacabana', 'Rio de Janeiro', 'RJ'],
  ['24220-031', 'Rua Coronel Moreira César', 'Icaraí', 'Niterói', 'RJ'],
  ['29010-002', 'Avenida Jerônimo Monteiro', 'Centro', 'Vitória', 'ES'],
  ['30130-010', 'Praça Sete de Setembro', 'Centro', 'Belo Horizonte', 'MG'],
  ['30140-071', 'Rua dos Inconfidentes', 'Funcionários', 'Belo Horizonte', 'MG'],
  ['37650-000', '', '', 'Camanducaia', 'MG'],
  ['40026-010', 'Terreiro de Jesus', 'Pelourinho', 'Salvador', 'BA'],
  ['45810-000', '', '', 'Porto Seguro', 'BA'],
  ['49010-020', 'Rua João Pessoa', 'Centro', 'Aracaju', 'SE'],
  ['50030-230', 'Avenida Rio Branco', 'Recife', 'Recife', 'PE'],
  ['57020-000', 'Rua do Comércio', 'Centro', 'Maceió', 'AL'],
  ['58010-000', 'Rua Duque de Caxias', 'Centro', 'João Pessoa', 'PB'],
  ['59025-000', 'Avenida Rio Branco', 'Cidade Alta', 'Natal', 'RN'],
  ['60165-121', 'Avenida Beira Mar', 'Meireles', 'Fortaleza', 'CE'],
  ['64000-020', 'Rua Álvaro Mendes', 'Centro', 'Teresina', 'PI'],
  ['65010-440', 'Rua Portugal', 'Centro', 'São Luís', 'MA'],
  ['66010-000', 'Avenida Presidente Vargas', 'Campina', 'Belém', 'PA'],
  ['69010-001', 'Avenida Eduardo Ribeiro', 'Centro', 'Manaus', 'AM'],
  ['70150-900', 'Praça dos Três Poderes', 'Zona Cívico-Administrativa', 'Brasília', 'DF'],
  ['74003-010', 'Avenida Goiás', 'Setor Central', 'Goiânia', 'GO'],
  ['78005-370', 'Rua Barão de Melgaço', 'Centro Norte', 'Cuiabá', 'MT'],
  ['79002-070', 'Avenida Afonso Pena', 'Centro', 'Campo Grande', 'MS'],
  ['80020-310', 'Rua XV de Novembro', 'Centro', 'Curitiba', 'PR'],
  ['88010-400', 'Rua Conselheiro Mafra', 'Centro', 'Florianópolis', 'SC'],
  ['89201-001', 'Rua do Príncipe', 'Centro', 'Joinville', 'SC'],
  ['90020-007', 'Rua dos Andradas', 'Centro Histórico', 'Porto Alegre', 'RS'],
  ['95670-000', '', '', 'Gramado', 'RS'],
];

/** Every postal code that the sandbox knows. */
export const ceps = rows.map(([cep, street, neighborhood, city, state]) => ({
  cep,
  street,
  neighborhood,
  city,
  state,
}));
