/** An iPhone tells the same folder as `/var` and as `/private/var`. */
const realPath = (path: string) => path.replace(/^\/private\//, '/');

/**
 * Whether a path lies in the app's cache folder, or where captured views go: on Android also the app's cache on the
 * shared storage, on iPhones the temporary folder beside `Library`.
 */
export function isOwnFile(givenPath: string, givenFolder: string) {
  const [path, cacheFolder] = [realPath(givenPath), realPath(givenFolder)];
  if (/(^|\/|%2f)(\.|%2e){2}(\/|%2f|$)/i.test(path)) return false;
  if (path.startsWith(cacheFolder)) return true;
  const iphoneHome = /^(.+\/)Library\/Caches\//.exec(cacheFolder)?.[1];
  if (iphoneHome) return path.startsWith(`${iphoneHome}tmp/`);
  const androidPackage = /\/([^/]+)\/cache\/$/.exec(cacheFolder)?.[1];
  const sharedCache = /^\/storage\/emulated\/\d+\/Android\/data\/([^/]+)\/cache\//.exec(path)?.[1];
  return androidPackage !== undefined && sharedCache === androidPackage;
}
