import { areCategoriesComparable, getComparisonCategoryInfo } from './comparisonRules';

const accessory = (accessoryGroup: string | null) => ['acessorio', accessoryGroup];

test.each([
  [['/Notebooks/Gamer/'], ['notebook', null]],
  [['/Monitores/'], ['monitor', null]],
  [
    ['/Monitores/', '/Acessórios/Mochilas para Notebook/'],
    ['notebook', null],
  ],
  [['/Acessórios/Mousepads/'], accessory('mouse')],
  [['/ACESSÓRIOS/Webcams/'], accessory('webcams')],
  [['/Periféricos/', '/Periféricos/Câmeras/', '/Vídeo/Webcams/'], accessory('cameras')],
  [['/Acessórios/'], accessory(null)],
  [undefined, accessory(null)],
])('%p is %p', (paths, [logicalCategory, accessoryGroup]) => {
  expect(getComparisonCategoryInfo(paths)).toEqual({ logicalCategory, accessoryGroup });
});

test.each([
  ['/Notebooks/Gamer/', '/Notebooks/2 em 1/', true],
  ['/Notebooks/', '/Monitores/', false],
  ['/Acessórios/Webcams/', '/Webcams/', true],
  ['/Mouses/', '/Teclados/', false],
  ['/Acessórios/', '/Acessórios/', false],
])('%p beside %p: %p', (a, b, isComparable) => {
  const [infoA, infoB] = [a, b].map((path) => getComparisonCategoryInfo([path]));
  expect(areCategoriesComparable(infoA!, infoB!)).toBe(isComparable);
});
