/** Drops a task while another one with the same key runs, as for two taps that delete the same record. */
export function onePerKey() {
  const running = new Set<string>();
  return async (key: string | number, task: () => Promise<unknown>) => {
    const name = String(key);
    if (running.has(name)) return;
    running.add(name);
    await task().finally(() => running.delete(name));
  };
}
