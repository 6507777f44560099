/** In a browser, F2 replaces the shake. */
export function onShake(listener: () => void): () => void {
  const onKey = ({ key }: KeyboardEvent) => {
    if (key === 'F2') listener();
  };
  window.addEventListener('keydown', onKey, { capture: true });
  return () => window.removeEventListener('keydown', onKey, { capture: true });
}
