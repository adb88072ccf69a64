// A browser rejects a film's start that a pause or the film's removal has overtaken. Nobody waits for the start, so
// that nobody would catch it.
globalThis.addEventListener?.('unhandledrejection', event => {
  if (event.reason?.name === 'AbortError' && String(event.reason.message).includes('play()')) event.preventDefault();
});

export {};
