import { navigate, navigationRef } from './navigationRef';

type Container = NonNullable<typeof navigationRef.current>;

test.each([
  { appearsAfter: 0, deliveredAfter: 0 },
  { appearsAfter: 300, deliveredAfter: 500 },
  { appearsAfter: 1400, deliveredAfter: 1500 },
  { appearsAfter: 2000, deliveredAfter: undefined },
])('a container that appears after $appearsAfter ms', ({ appearsAfter, deliveredAfter }) => {
  jest.useFakeTimers();
  const start = Date.now();
  const arrived: [number, ...unknown[]][] = [];
  const attach = () => {
    navigationRef.current = {
      isReady: () => true,
      navigate: (...target: unknown[]) => arrived.push([Date.now() - start, ...target]),
    } as Partial<Container> as Container;
  };
  navigationRef.current = null;
  if (appearsAfter) setTimeout(attach, appearsAfter);
  else attach();

  navigate('loginStack', { screen: 'login' });
  jest.advanceTimersByTime(5000);

  const delivery = [deliveredAfter, 'loginStack', { screen: 'login' }];
  expect(arrived).toEqual(deliveredAfter === undefined ? [] : [delivery]);
  jest.useRealTimers();
});
