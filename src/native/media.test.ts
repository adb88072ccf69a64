/*
 * Checks which addresses reach the cache or the album, and what callers get when permission or a
 * download fails. `hostControl` answers for files and permissions and records the calls, while the
 * progress dialog is a mock whose `destroy` is counted. Before each test the records are emptied
 * and downloads are made to succeed again.
 */
import { openDialog } from '~/feedback/openDialog';
import { hostApp } from '~/host/app';
import { hostControl } from '~/host/control';
import { downloadFile, saveImgsToAlbum, saveImgToAlbum, saveVideo } from './media';

jest.mock('~/feedback/openDialog', () => ({ openDialog: { progress: jest.fn(), confirm: jest.fn() } }));

const progress = jest.mocked(openDialog.progress);
const destroy = jest.fn();
/**
 * Cached names begin with the 32 hex digits of an MD5 hash. They are shortened to "#", so tests
 * compare only the address and the extension.
 */
const downloads = () => hostControl.callsTo('files.download').map(([url, name]) => [url, String(name).replace(/^[0-9a-f]{32}/, '#')]);
const saved = () => hostControl.callsTo('files.saveToAlbum').map(([file]) => file);

/**
 * A code such as 404 still resolves; a download that rejects has to be set up separately.
 */
const loads = (code: number) =>
  hostControl.answer('files.download', async (_url: string, name: string) => ({ code, file: `/cache/${name}` }));

beforeEach(() => {
  jest.clearAllMocks();
  hostControl.reset();
  hostApp.os = 'android';
  progress.mockReturnValue({ destroy, update: () => {}, isOpen: true });
  loads(200);
});

// The extension counts only in lower case and at the very end, so a query or ".PNG" falls back to
// jpg.
test.each([
  ['https://a.b/c.gif', '#.gif'],
  ['https://a.b/c.png', '#.png'],
  ['https://a.b/c.png?x=1', '#.jpg'],
  ['//a.b/c.PNG', '#.jpg'],
])('%s is cached as %s and saved', async (fromUrl, name) => {
  // The result is the address as given, even where "https:" was added for the download.
  expect(await saveImgToAlbum({ fromUrl })).toBe(fromUrl);
  expect(downloads()).toEqual([[fromUrl.replace(/^\/\//, 'https://'), name]]);
  expect(saved()).toHaveLength(1);
});

test('a captured view is saved as it is', async () => {
  const fromUrl = 'data:image/jpeg;base64,AA==';
  expect(await saveImgToAlbum({ fromUrl })).toBe(fromUrl);
  expect(downloads()).toEqual([]);
  expect(saved()).toEqual([fromUrl]);
});

// `String` turns undefined into the text "undefined", which is no web address either.
test.each(['/data/data/other/databases/main', 'file:///etc/hosts', '', undefined])('%s never gets into the album', async fromUrl => {
  expect(await saveImgToAlbum({ fromUrl })).toBe(false);
  expect(await saveVideo(String(fromUrl))).toBe(false);
  expect(saved()).toEqual([]);
});

test('each picture has its own result', async () => {
  // One download throws and one answers 404. Both become false in their own place, without
  // spoiling the picture that worked.
  hostControl.answer('files.download', async (url: string) => {
    if (url.includes('lost')) throw new Error('Network');
    return { code: url.includes('gone') ? 404 : 200, file: '/cache/x' };
  });
  const urls = ['https://a.b/1', 'https://a.b/lost', 'https://a.b/gone'];
  expect(await saveImgsToAlbum(urls)).toEqual(['https://a.b/1', false, false]);
});

test('without the permission nothing is loaded or shown', async () => {
  hostControl.answer('permissions.WRITE_EXTERNAL_STORAGE', 'denied');
  expect(await saveImgsToAlbum(['https://a.b/1'])).toEqual([]);
  expect(await downloadFile({ url: 'https://a.b/1' })).toBeUndefined();
  expect(await saveVideo('https://a.b/1')).toBe(false);
  expect(downloads()).toEqual([]);
  expect(progress).not.toHaveBeenCalled();
});

test('the progress dialog follows the download and closes at its end, or at once when it fails', async () => {
  // The dialog closes 100 ms after a successful download, so the test moves the clock itself.
  jest.useFakeTimers();
  const seen: unknown[] = [];
  // Turns the animated value into a plain number at once; the object itself keeps changing, so
  // storing it would lose the earlier steps.
  const fill = () => JSON.parse(JSON.stringify(progress.mock.calls.at(-1)?.[0]?.fill));
  hostControl.answer('files.download', async (_url: string, _name: string, report: (percent: number) => void) => {
    seen.push(fill());
    report(37.5);
    seen.push(fill());
    return { code: 200, file: '/cache/x.apk' };
  });
  expect(await downloadFile({ url: 'https://a.b/x', fileType: 'apk' })).toEqual({ code: 200, file: '/cache/x.apk' });
  // 0 before the first report, 37.5 after it, and 100 once the download has ended.
  expect([...seen, fill()]).toEqual([0, 37.5, 100]);
  expect(destroy).not.toHaveBeenCalled();
  jest.advanceTimersByTime(100);
  expect(destroy).toHaveBeenCalledTimes(1);

  hostControl.answer('files.download', async () => {
    throw new Error('Network');
  });
  await expect(downloadFile({ url: 'https://a.b/x' })).rejects.toThrow('Network');
  // One call from each download. The clock isn't moved this time, which proves that a failure
  // closes the dialog immediately.
  expect(destroy).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});

test('a saved video leaves the cache, a refused one never reaches the album', async () => {
  expect(await saveVideo('https://a.b/v')).toBe(true);
  // Exactly the file that went into the album is removed from the cache.
  expect(hostControl.callsTo('files.remove')).toEqual([saved()]);
  loads(404);
  expect(await saveVideo('https://a.b/v')).toBe(false);
  // Still the one video from before, so the 404 added nothing.
  expect(saved()).toHaveLength(1);
});
