const PICTURE_TIMEOUT_MS = 10_000;

/** Lets a share wait for the card's picture, but not for ever. */
export function pictureLoad() {
  let onLoaded = () => {};
  const loaded = new Promise<void>((resolve) => (onLoaded = resolve));
  async function wait() {
    const timer = setTimeout(onLoaded, PICTURE_TIMEOUT_MS);
    await loaded;
    clearTimeout(timer);
  }
  return { onLoaded, wait };
}
