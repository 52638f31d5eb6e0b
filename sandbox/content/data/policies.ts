/** A legal text: the key that the app requests, and the page that holds the text. */
export interface Policy {
  /**
   * Compared exactly with the key in the policy route's path, so it must be unique: find returns
   * the first match and would hide a second one. The brand content route also looks up
   * 'about-norv' by this value and relies on finding it.
   */
  referenceLink: string;
  /**
   * Derived from referenceLink, so 'rules' gives 'politica-rules'. createPages uses it as the
   * document's id, which is how a page request finds the text.
   */
  pageId: string;
  /**
   * Appears twice on the finished page: as the document's title and as the title of its single
   * block.
   */
  title: string;
  /**
   * One string without line breaks between paragraphs, joined from the sections in order.
   */
  html: string;
}

/**
 * Each section is a tuple whose first string is the heading and whose other strings become one
 * paragraph each. Numbers come from the position, starting at 1: in 'rules', 'Cupons' becomes "1.
 * Cupons" and 'Frete grátis' becomes "3. Frete grátis", so inserting a section renumbers those
 * after it. Text is inserted unescaped, which lets a section carry inline emphasis.
 */
const policy = (
  referenceLink: string,
  title: string,
  ...sections: [heading: string, ...text: string[]][]
): Policy => ({
  referenceLink,
  pageId: `politica-${referenceLink}`,
  title,
  html: sections
    .map(([heading, ...text], at) =>
      [
        `<p><strong>${at + 1}. ${heading}</strong></p>`,
        ...text.map((each) => `<p>${each}</p>`),
      ].join(''),
    )
    .join(''),
});

/**
 * Built once at load and shared by the page builder and the routes. The order here is also the
 * order of the policy pages in the content page list.
 */
export const policies: Policy[] = [
  policy(
    'privacy-policy',
    'Política de privacidade',
    [
      'Quais dados guardamos',
      'Nome, CPF, data de nascimento, e-mail, telefone e endereços, quando você cria a conta ou compra. Também guardamos os produtos vistos e desejados, para mostrar ofertas que façam sentido.',
    ],
    [
      'Para que usamos',
      'Para entregar o pedido, emitir a nota fiscal, responder no atendimento e evitar fraudes. Não vendemos dados a ninguém.',
    ],
    [
      'Seus direitos',
      'Você pode ver, corrigir e apagar seus dados em <strong>Meus dados</strong>. A exclusão da conta leva até 15 dias; notas fiscais ficam guardadas pelo prazo da lei.',
    ],
  ),
  policy(
    'rules',
    'Regulamento',
    [
      'Cupons',
      'Cada cupom vale para uma coleção de produtos, uma vez por pedido, até a data mostrada. Cupons não se somam.',
    ],
    ['Ofertas relâmpago', 'Valem até o fim da contagem ou do estoque, o que vier antes.'],
    ['Frete grátis', 'Vale para produtos marcados, com entrega padrão em todo o Brasil.'],
  ),
  policy(
    'about-norv',
    'Sobre a Norv',
    [
      'Quem somos',
      'A Norv projeta computadores e acessórios para durar: peças que se trocam, garantia que responde e gente que atende.',
    ],
    [
      'Onde estamos',
      'Fabricamos e entregamos para todo o Brasil, com assistência em todas as capitais.',
    ],
  ),
  policy(
    'use-terms',
    'Termo de utilização',
    [
      'Sua conta',
      'A conta é pessoal. Para comprar é preciso ter 18 anos ou mais e dados conferidos.',
    ],
    [
      'Compras',
      'O pedido vale depois do pagamento aprovado. Preço e prazo são os do momento da compra.',
    ],
    ['Mau uso', 'Contas usadas para fraude ou revenda automática podem ser suspensas.'],
  ),
  policy(
    'exchange-and-return',
    'Troca e devolução',
    [
      'Arrependimento',
      'Você tem 7 dias depois da entrega para devolver, sem explicar o motivo. O frete da volta é por nossa conta.',
    ],
    [
      'Defeito',
      'Dentro da garantia, abra um protocolo em <strong>Atendimento</strong>. Conserto, troca ou dinheiro de volta em até 30 dias.',
    ],
    ['Reembolso', 'Pix e boleto: até 5 dias úteis. Cartão: em até duas faturas.'],
  ),
  policy(
    'conduct-code',
    'Normas de conduta Norv',
    ['Respeito', 'Tratamos clientes, colegas e fornecedores sem discriminação de nenhum tipo.'],
    [
      'Avaliações',
      'Publicamos elogios e críticas. Tiramos do ar apenas ofensas, dados pessoais e propaganda.',
    ],
  ),
];
