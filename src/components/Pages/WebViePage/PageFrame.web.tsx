/** The page may run, but neither reach this one nor lead the browser away from it. */
export const PageFrame = ({ url }: { url: string }) => (
  <iframe
    src={url}
    title="Página"
    sandbox="allow-scripts allow-forms allow-popups"
    style={{ flex: 1, border: 0 }}
  />
);
