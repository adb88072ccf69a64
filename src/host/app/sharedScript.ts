type LoadScript = (path: string) => Promise<void>;

/**
 * What several screens share stands in one script that the first page does not wait for (see tools/lateScript.mjs). It runs
 * before the first script of a screen: a module that misses another one stays broken. The loader underneath fetches each
 * script once, and again after a failure.
 */
export function loadSharedScriptWithScreens() {
  const shared = document.getElementById('shared-script')?.getAttribute('href');
  if (!shared) return; // the development server splits nothing
  const bundler = globalThis as unknown as { __loadBundleAsync: LoadScript };
  const load = bundler.__loadBundleAsync;
  bundler.__loadBundleAsync = async path => {
    await load(shared);
    await load(path);
  };
}
