// A browser rejects a film's start that a pause or the film's removal has overtaken, or that can't be loaded; of the
// latter the player tells by its status. Nobody waits for the start, so that nobody would catch it.
globalThis.addEventListener?.('unhandledrejection', event => {
  const { name, message } = event.reason ?? {};
  const isFilm = name === 'AbortError' ? 'play()' : name === 'NotSupportedError' && 'source';
  if (isFilm && String(message).includes(isFilm)) event.preventDefault();
});

export {};
