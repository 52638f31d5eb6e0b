export function prefetchImage(href: string): void {
  const link = document.createElement('link');
  document.head.append(
    Object.assign(link, { rel: 'preload', as: 'image', fetchPriority: 'high', href }),
  );
}
