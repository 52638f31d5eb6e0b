import { CollectionsProducts } from './CollectionsProducts';
import type { ScreenProps } from '@/navigation/params';

export function CollectionsPage({ route }: ScreenProps<'CollectionsProducts'>) {
  const { id, title } = route.params;
  // Another collection begins with nothing of the one before.
  return <CollectionsProducts key={id} id={id} title={title} />;
}
