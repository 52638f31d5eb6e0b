import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { customers } from '../../../../sandbox/customers/data/customers';
import { device } from '../../../../test/device';
import { openWithCart } from '../../../../test/openWithCart';
import { settled } from '../../../../test/settled';
import { ProductEvaluation } from './ProductEvaluation';
import { useLoginSession } from '@/contexts/Login/loginSession';
import { photos } from '@/platform/photos';
import { snackbars } from '@/platform/snackbar';
import { apiClient } from '@/services/http/apiClient';
import { clock } from '@/utils/clock';

const ID = '101000';
const message = () => snackbars.current()?.text;
const press = async (text: string | RegExp) => fireEvent.press(await screen.findByText(text));
const queries = (route: string) => sandbox.requests(route).map((each) => each.route.split('?')[1]);
const shown = () =>
  screen.queryAllByText(/^Texto \d+$/).map(({ props }) => Number(props.children.slice(6)));

async function open(params: object = {}) {
  const route = { params: { product: { productId: ID }, ...params } };
  const Reviews = (props: any) => <ProductEvaluation {...props} route={route} />;
  const cartId = sandbox.state.carts.create().id;
  await openWithCart({ cartId, email: customers.adult.email, screens: { Reviews } });
  await waitFor(() => expect(useLoginSession.getState().userData).not.toBe(''));
  await settled();
}

afterEach(() => snackbars.dismiss());

describe('against a service that ignores order and filters', () => {
  // Newest first: seven have five stars, nine say "Sim", and six do both. Review 2 has no date.
  const STARS = [5, 5, 5, 4, 5, 5, 3, 4, 2, 5, 1, 5];
  const SAY_NO = [5, 9, 11];
  const FILTERED = (page: number, order = 2) =>
    `page=${page}&count=5&orderBy=${order}&rating=5&filterValueId=77`;

  async function applyFilter() {
    const all = sandbox.state.reviews.of(sandbox.state.catalogue.byIds([ID])[0]!);
    const reviews = STARS.map((Rating, at) => ({
      ...all[at]!,
      Rating,
      Review: `Texto ${at + 1}`,
      ...(at === 1 && { Date: null }),
      CustomFields: [
        { ...all[0]!.CustomFields[0]!, Values: [SAY_NO.includes(at + 1) ? 'Não' : 'Sim'] },
      ],
    }));
    all.splice(0, all.length, ...reviews);
    sandbox.state.reviews.ignoresQuery.add(ID);
    await open();
    for (const text of ['Filtro', '5 estrelas (7)', /esse produto$/, 'Sim (9)']) await press(text);
    await fireEvent.press(screen.getByRole('tab', { name: 'Ordenar' }));
    await press('Mais antigos');
    await press('Aplicar filtros');
  }

  test('one load collects the pages and shows the matching reviews, oldest first', async () => {
    await applyFilter();
    await waitFor(() => expect(shown()).toEqual([12, 10, 6, 3, 1, 2]));
    expect(queries('rating=5')).toEqual([FILTERED(1), FILTERED(2), FILTERED(3)]);
    expect(screen.queryByText('Carregar mais avaliações')).toBeNull();
  });

  test('a new order drops the running load', async () => {
    const late = sandbox.hold(FILTERED(2));
    await applyFilter();
    await late.arrived;
    for (const text of ['Ordenar', 'Melhor avaliação', 'Aplicar filtros']) await press(text);
    await waitFor(() => expect(shown()).toEqual([1, 3, 6, 10, 12, 2]));
    late.release();
    await settled();
    expect(shown()).toEqual([1, 3, 6, 10, 12, 2]);
    expect(queries('rating=5').slice(2)).toEqual([1, 2, 3].map((page) => FILTERED(page, 3)));
  });

  test('a failed page keeps the earlier ones, and the button requests it again', async () => {
    sandbox.fault(FILTERED(2), { status: 500, times: 1 });
    await applyFilter();
    await waitFor(() => expect(shown()).toEqual([3, 1, 2]));
    expect(message()).toBe('Ocorreu um erro ao carregar avaliações.');
    await press('Carregar mais avaliações');
    await waitFor(() => expect(shown()).toHaveLength(6));
    expect(queries('rating=5')).toEqual([1, 2, 2, 3].map((page) => FILTERED(page)));
  });
});

test('a review that a theme lists twice does not stay behind in the next theme', async () => {
  const tags = [
    { nome: 'Som', reviews: [0, 0, 1] },
    { nome: 'Tela', reviews: [2] },
  ];
  const data = {
    reviews_list: ['Texto 1', 'Texto 2', 'Texto 3'],
    reviews_meta: [1, 2, 3].map((review_id) => ({ review_id })),
    ai_evaluation_summary: { tags },
  };
  sandbox.fault('vozcliente', { status: 200, body: { data } });
  await open({ selectedTagIndex: 0 });
  await waitFor(() => expect(shown()).toEqual([1, 1, 2]));
  await press('Tela');
  expect(shown()).toEqual([3]);
});

test('a theme is not called empty while the AI reviews load, and gives way when they fail', async () => {
  sandbox.fault('vozcliente', { status: 500 });
  const late = sandbox.hold('vozcliente');
  const reviews = () => screen.queryAllByRole('button', { name: /Útil/ });
  await open({ selectedTagIndex: 0 });
  expect(reviews()).toEqual([]);
  expect(screen.queryByText(/^Nenhuma avaliação/)).toBeNull();
  late.release();
  await waitFor(() => expect(reviews()).not.toEqual([]));
});

test('a failed vote can be repeated, and a double tap sends one request', async () => {
  sandbox.fault('reviewvote', { status: 200, body: { HasErrors: true }, times: 1 });
  await open();
  const button = () => screen.getAllByRole('button', { name: /Útil/ })[0]!;
  await fireEvent.press(button());
  await waitFor(() => expect(message()).toBe('Ocorreu um erro ao votar.'));
  await settled();

  sandbox.fault('reviewvote', { status: 200, body: { Element: { TotalLikes: 70 } } });
  await fireEvent.press(button());
  await fireEvent.press(button());
  await screen.findByText('Útil (70)');
  expect(button()).toBeDisabled();
  expect(message()).toBe('Agradecemos seu voto!');
  expect(sandbox.requests('reviewvote')).toHaveLength(2);
});

describe('the review form', () => {
  const send = () => fireEvent.press(screen.getByRole('button', { name: 'Enviar avaliação' }));
  const sent = () => sandbox.requests('review/insert').map(({ body }) => JSON.parse(body));
  const contentOf = (link: string) =>
    String.fromCharCode(...sandbox.state.reviews.photos.get(link.split('/').at(-1)!)!);

  async function choose(...contents: string[]) {
    const picked = contents.map((content) => ({
      uri: `file:///${content}`,
      base64: btoa(content),
    }));
    if (picked.length) jest.spyOn(photos, 'pick').mockResolvedValueOnce(picked);
    await fireEvent.press(screen.getByLabelText('Escolher fotos'));
  }

  beforeEach(async () => {
    await open({ newRatingEnabled: true });
    await press('Avaliar produto');
    await fireEvent.changeText(screen.getByLabelText('Escreva sua avaliação'), ' Bom ');
  });
  afterEach(() => jest.restoreAllMocks());

  test('sends once, after the uploads, what the form shows by then', async () => {
    // All uploads start in the same millisecond.
    jest.spyOn(clock, 'now').mockReturnValue(clock.now());
    await choose('old');
    await settled();
    // This upload never ends. The send must stop waiting for it when its photo is replaced.
    jest.spyOn(apiClient, 'post').mockReturnValueOnce(new Promise(() => {}));
    await choose('stuck');
    await send();
    const uploads = sandbox.hold('POST /admin/images/');
    await choose('first', 'second');
    await uploads.arrived;
    await send();
    await fireEvent.press(screen.getByLabelText('4 estrelas'));
    await settled();
    expect(sent()).toEqual([]);
    uploads.release();
    await screen.findByText('Avaliar produto');
    expect(sent()).toMatchObject([{ Rating: 4, Review: ' Bom ' }]);
    expect(sent()[0].CustomerPhotos.map(contentOf)).toEqual(['first', 'second']);
  });

  test('reports a refused picker and a failed upload, which stops the send that waited for it', async () => {
    device.refuse('photos.library');
    await choose();
    await waitFor(() => expect(message()).toBe('Ocorreu um erro inesperado.'));
    await act(async () => snackbars.dismiss());

    sandbox.fault('/admin/images/', { status: 500 });
    const upload = sandbox.hold('/admin/images/');
    await choose('lost');
    await upload.arrived;
    await send();
    await settled();
    upload.release();
    await screen.findByLabelText('Foto 1, não enviada');
    await settled();
    expect(message()).toBe('Ocorreu um erro inesperado.');
    expect(sent()).toEqual([]);

    sandbox.fault('review/insert', { status: 500 });
    await send();
    await waitFor(() => expect(message()).toBe('Ocorreu um erro ao adicionar nova avaliação!'));
    expect(sent()).toMatchObject([{ Rating: 1, CustomerPhotos: [] }]);
    expect(screen.getByDisplayValue(' Bom ')).toBeTruthy();
  });
});
