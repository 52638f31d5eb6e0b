/**
 * Holds the loyalty club's content: the numeric codes of reward and point types, the rewards, the
 * ways to earn points and the terms. `rewards` builds new objects on each call, so each club state
 * has its own list, while the objectives and the terms are shared constants.
 */
export const REWARD_TYPES = { percentage: 0, fixed: 1, cashback: 3, custom: 4 };
/**
 * The history sends these numbers as `PointType`, so changing one changes what clients receive.
 */
export const POINT_TYPES = { purchase: 0, signUp: 1, review: 2, admin: 3, reward: 4 };

const VALIDITY = 'O cupom chega por e-mail, vale por 30 dias e não é cumulativo.';

/**
 * `Points` is the price in points. The redeem route refuses a reward whose price is null.
 */
const reward = (
  Id: number,
  type: keyof typeof REWARD_TYPES,
  Points: number | null,
  Value: number | null,
  Title: string,
  Description: string | null,
) => ({ Id, Title, Description, Value, Points, RewardType: REWARD_TYPES[type], IsActive: true });

/**
 * A new member has 350 + 150 = 500 points, enough for reward 11 (499) or 12 (500), but not for 13
 * (2000).
 */
export const rewards = () => [
  reward(11, 'fixed', 499, 25, 'Cupom de R$ 25,00', `Para compras acima de R$ 200,00. ${VALIDITY}`),
  reward(12, 'percentage', 500, 5, 'Cupom de 5%', `Válido em acessórios. ${VALIDITY}`),
  reward(13, 'percentage', 2000, 10, 'Cupom de 10%', null),
  reward(14, 'cashback', null, null, 'Cashback', null),
  reward(
    15,
    'custom',
    4000,
    null,
    'Mochila Norv para notebook',
    '<p><strong>Mochila para notebooks de até 15,6".</strong></p><ul><li>Tecido impermeável</li><li>Frete grátis</li></ul><p>Pediremos o endereço de entrega por e-mail.</p>',
  ),
  reward(16, 'fixed', 10000, 500, 'Cupom de R$ 500,00', `Válido em notebooks. ${VALIDITY}`),
];

/**
 * `Description` can be a text, an empty string or null, and clients receive it as it stands.
 */
export const objectives = [
  {
    Title: 'Ganhe 1 ponto(s) por cada R$ 1,00 gasto.',
    Description: 'Os pontos entram depois da entrega.',
  },
  { Title: 'Indique um amigo e ganhe 1200 pontos', Description: '' },
  { Title: 'Ganhe 100 pontos no seu aniversário', Description: null },
  { Title: 'Ganhe 150 pontos ao fazer seu cadastro', Description: null },
  { Title: 'Ganhe 150 pontos ao fazer reviews', Description: 'Avalie o que você comprou.' },
  // The club also has objectives that the app does not show.
  { Title: 'Siga a Norv nas redes sociais', Description: null },
];

/**
 * HTML, sent unchanged. The points for purchases, sign-up, birthdays and referrals repeat those in
 * `objectives`, and the 30 days repeat `VALIDITY`, so change them together.
 */
export const terms = `<h3>1. Quem participa</h3>
<p>O <strong>Norv Club</strong> é gratuito e aberto a todos os clientes com cadastro na Norv.</p>
<h3>2. Como ganhar pontos</h3>
<ul><li>1 ponto por real gasto, após a entrega;</li><li>150 pontos no cadastro;</li>
<li>100 pontos no aniversário;</li><li>1200 pontos na primeira compra de um amigo indicado.</li></ul>
<h3>3. Trocas</h3>
<p>As trocas são definitivas. Os cupons chegam por e-mail e valem por 30 dias.</p>
<h3>4. Validade</h3>
<p>Os pontos são pessoais, não podem ser transferidos e expiram em 12 meses.</p>`;
