const patience = 30_000;

/** Calls `onStall` once when a transfer has shown no sign of life for 30 seconds. */
export function stallWatch(onStall: () => void) {
  let timer = setTimeout(onStall, patience);
  return {
    alive() {
      clearTimeout(timer);
      timer = setTimeout(onStall, patience);
    },
    end: () => clearTimeout(timer),
  };
}
