/*
 * Runs `ShareModal.show` against a fake server and reads the result from the overlay's entries:
 * which sheet is open and what the toast says. The cases cover shares that overlap, closing one of
 * several sheets, failed shares and an unknown type. Entries outlive a test, so they are removed
 * after each one.
 */
import { type OverlayEntry, overlay } from '~/feedback/overlay/overlay';
import { fakeServer, reply } from '~/http/fakeServer';
import './prepareShare';
import { ShareModal } from './ShareModal';

const answer = {
  mini_share: { page: 'pages/goods', scene: 'id=1' },
  qr_code: { url: 'https://share.example' },
  good_list: [],
};

/** Answers each share request when told to, in any order. */
function slowServer() {
  // Keyed by `good_id`, so requests that are open together need different ids.
  const waiting = new Map<string, (body: { code: number; data?: unknown; message: string }) => void>();
  fakeServer(({ body }) => {
    const id = new URLSearchParams(String(body)).get('good_id') ?? '';
    return new Promise(resolve => waiting.set(id, result => resolve({ body: result })));
  });
  return async (id: number, result = { code: 200, data: answer as unknown, message: '' }) => {
    // The request goes out some time after `show` is called, so this yields to the event loop
    // until the request has been registered.
    while (!waiting.has(String(id))) await new Promise(setImmediate);
    waiting.get(String(id))?.(result);
  };
}

const share = (good_id: number) => ShareModal.show({ show: true, shareType: 3, shareParams: { good_id } });
const sheets = () => overlay.entries().filter(entry => entry.layer === 'sheet');
/**
 * Gives `""` with its quotes when there is no toast, because the empty fallback is serialised too.
 */
const toast = () => JSON.stringify(overlay.entries().find(entry => entry.layer === 'toast')?.element.props ?? '');
const close = (entry?: OverlayEntry) => entry?.onBack?.();

afterEach(() => {
  for (const { id } of overlay.entries()) overlay.remove(id);
});

test('the latest share wins, whichever answer comes first; failures of older ones stay quiet', async () => {
  const respond = slowServer();
  const shares = [share(1), share(2), share(3)];
  await respond(3);
  await shares[2];
  const [sheet] = sheets();
  await respond(1);
  await respond(2, { code: 500, data: null, message: '商品已下架' });
  await Promise.all(shares);
  expect(sheets()).toEqual([sheet]);
  expect(toast()).toBe('""');
});

test('a sheet closes itself and no other', async () => {
  fakeServer(() => reply(answer));
  await share(1);
  const [first] = sheets();
  await share(2);
  const [second] = sheets();
  expect(sheets()).toHaveLength(1);
  close(first);
  expect(sheets()).toEqual([second]);
  close(second);
  expect(sheets()).toEqual([]);
});

// The expected texts are pieces of JSON: a line break reads as backslash and n, and the closing
// quote in the second case proves that nothing follows the message.
test.each([
  ['the server refuses', { body: { code: 404, message: '商品已下架' } }, '分享失败，资源错误\\n商品已下架'],
  ['a part is missing', reply({ title: '茶' }), '分享失败，资源错误"'],
])('%s: the open sheet stays', async (_name, failure, text) => {
  fakeServer(() => reply(answer));
  await share(1);
  const open = sheets();
  fakeServer(() => failure);
  await share(2);
  expect(sheets()).toEqual(open);
  expect(toast()).toContain(text);
});

test('an unknown kind of share opens nothing', async () => {
  await ShareModal.show({ shareType: 13 as 12, shareParams: {} });
  expect(overlay.entries()).toEqual([]);
});
