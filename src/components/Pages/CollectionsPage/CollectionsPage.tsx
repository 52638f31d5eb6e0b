import { CollectionsProducts } from './CollectionsProducts';
import type { ScreenProps } from '@/navigation/params';

export function CollectionsPage({ route }: ScreenProps<'CollectionsProducts'>) {
  const { id, title } = route.params;
  // The key resets all listing state when another collection is opened.
  return <CollectionsProducts key={id} id={id} title={title} />;
}
