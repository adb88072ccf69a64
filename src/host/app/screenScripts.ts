type LoadScript = (path: string) => Promise<void>;

const tries = 10;
const pause = 2000;

/** A screen whose script has failed once stays broken until the page is loaded anew: a short loss of the network must not do that. */
async function insist(load: () => Promise<void>) {
  for (let left = tries; ; left--) {
    try {
      return await load();
    } catch (error) {
      if (left <= 1) throw error;
      await new Promise(done => setTimeout(done, pause));
    }
  }
}

/**
 * What several screens share stands in one script that the first page does not wait for (see tools/lateScript.mjs). It runs
 * before the first script of a screen: a module that misses another one stays broken. The loader underneath fetches no
 * script twice.
 */
export function prepareScreenScripts() {
  const shared = document.getElementById('shared-script')?.getAttribute('href');
  if (!shared) return; // the development server splits nothing
  const bundler = globalThis as unknown as { __loadBundleAsync: LoadScript };
  const load = bundler.__loadBundleAsync;
  bundler.__loadBundleAsync = async path => {
    await insist(() => load(shared));
    await insist(() => load(path));
  };
}
