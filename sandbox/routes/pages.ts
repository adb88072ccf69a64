/** What is no call of the app's clients: pictures, the agreement pages, and the partners' servers. */
import { readFileSync } from 'node:fs';
import { type Context, Hono } from 'hono';
import { taobaoDetail } from '../data/taobao';
import { bitmap } from '../pictures/bitmap';
import { drawPicture } from '../pictures/draw';
import type { State } from '../state';

/** A frame can't open other apps, and the app doesn't see what its frame opens: the pages tell it. */
const reportLinks = `<script>
document.addEventListener('click', event => {
  const link = event.target.closest('a');
  if (!link) return;
  if (!/^https?:/.test(link.href)) event.preventDefault();
  parent.postMessage({ followedLink: link.href }, '*');
});
</script>`;

/**
 * The link reporter goes at the end of every page built here, so new pages need nothing of their
 * own to tell the app which link was followed.
 */
const page = (title: string, body: string) => `<!doctype html>
<html lang="zh-CN"><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${title}</title>
<style>body{margin:0;padding:24px 20px 48px;font:15px/1.8 -apple-system,"Noto Sans CJK SC",sans-serif;color:#373737;background:#fff}a{color:#EF5837;text-decoration:none}h1{font-size:20px}h2{font-size:16px;margin-top:24px}</style>
<h1>${title}</h1>${body}${reportLinks}</html>`;

const agreements: Record<string, [string, string]> = {
  agreement: [
    '用户协议',
    '<h2>一、服务内容</h2><p>本应用为您提供商品导购、本地生活与自营商城服务。</p><h2>二、账号</h2><p>请妥善保管您的账号与密码，账号下的操作视为您本人的行为。</p><h2>三、订单与售后</h2><p>订单以商家实际发货为准，售后按平台规则处理。</p>',
  ],
  privacy: [
    '隐私政策',
    '<h2>一、我们收集的信息</h2><p>为完成登录、下单与配送，我们会处理您的手机号、收货地址与订单信息。</p><h2>二、位置信息</h2><p>仅在您授权后用于展示附近的商家。</p><h2>三、您的权利</h2><p>您可以随时查看、更正或删除您的个人信息。</p>',
  ],
};

/**
 * The links appear in the order in which the keys are written. An address without a leading slash
 * resolves against the page that shows it: on /partner/pay, "help" leads to /partner/help.
 */
const links = (addresses: Record<string, string>) =>
  Object.entries(addresses)
    .map(([title, address]) => `<p><a href="${address}">${title}</a></p>`)
    .join('');

/** Pages with the links that the in-app browser takes out of the page. */
const linkPages: Record<string, [string, string]> = {
  pay: [
    '订单支付',
    `<p>话费充值 100 元，应付 ¥99.80</p>${links({
      支付宝支付: 'alipays://alipayclient/?orderSuffix=sandbox-order',
      微信支付: 'weixin://wap/pay?prepayid=sandbox-order',
      支付说明: 'help',
    })}`,
  ],
  channel: [
    '品牌特卖',
    `<p>大牌直降，领券再减</p>${links({
      进口牛奶整箱装: 'taobao://item.taobao.com/item.htm?id=1001',
      在淘宝App中打开: 'tbopen://m.taobao.com/tbopen/index.html',
      活动规则: '/partner/help',
    })}`,
  ],
};

/**
 * These are beginnings of paths, and the first that fits gives the title. An entry that starts
 * with the whole of another one has to stand above it, or it would never be reached.
 */
const partnerTitles: [string, string][] = [
  ['fuel-page', '加油优惠'],
  ['cinema-page', '电影票'],
  ['cinema-member', '会员福利'],
  ['cinema/api/v3', '快餐优惠'],
  ['cinema-test/api/v3', '快餐优惠'],
  ['duijie', '车主服务'],
  ['taobao', '淘宝'],
  ['phone-card', '号卡办理'],
  ['agency', '代理加盟'],
  ['help', '帮助中心'],
  ['service', '在线客服'],
  ['invite', '邀请好友'],
  ['back-office', '商家后台'],
];

/**
 * The path is resolved from this module, not from the working directory. Reading happens while the
 * module loads, so a missing file stops the start instead of a later request. The copy turns
 * Node's Buffer into a plain array with an ArrayBuffer of its own.
 */
const read = (name: string) => new Uint8Array(readFileSync(new URL(`../pictures/${name}`, import.meta.url)));
const filmStill = read('film.jpg');
/**
 * The keys are compared with the file name directly below /storage/, upper and lower case
 * included. A name that isn't here falls through to the drawn pictures.
 */
const media: Record<string, { type: string; bytes: Uint8Array<ArrayBuffer> }> = {
  'film.webm': { type: 'video/webm', bytes: read('film.webm') },
  'longFilm.webm': { type: 'video/webm', bytes: read('longFilm.webm') },
  'sound.mp3': { type: 'audio/mpeg', bytes: read('sound.mp3') },
};

/** A file, or the part of it that the request's `Range` names: without parts, players can't seek. */
function sendFile(c: Context, { type, bytes }: { type: string; bytes: Uint8Array<ArrayBuffer> }, headers: Record<string, string> = {}) {
  const all = { ...headers, 'Content-Type': type, 'Accept-Ranges': 'bytes' };
  // The pattern takes a single range only. A request for several ranges at once doesn't match and
  // gets the whole file with status 200.
  const [, from = '', to = ''] = /^bytes=(\d*)-(\d*)$/.exec(c.req.header('range') ?? '') ?? [];
  if (!from && !to) return c.body(bytes, 200, all);
  const size = bytes.length;
  // Without a first number the range counts from the end: "bytes=-500" of 1200 bytes starts at
  // 700. Asking for more than there is starts at 0.
  const start = from ? Number(from) : Math.max(0, size - Number(to));
  // The end is the index of the last byte, not a length, and is cut to the file: "bytes=1000-5000"
  // of 1200 bytes ends at 1199. An open range such as "bytes=1000-" ends there too.
  const end = from && to ? Math.min(Number(to), size - 1) : size - 1;
  // A start beyond the last byte lands here, and so does a range of an empty file, whose end is
  // -1. The reply names the size so that the client can ask again.
  if (start > end) return c.body(null, 416, { 'Content-Range': `bytes */${size}` });
  // The end of slice is exclusive while that of the range is inclusive, hence the added one.
  // "bytes=0-99" sends 100 bytes.
  return c.body(bytes.slice(start, end + 1), 206, { ...all, 'Content-Range': `bytes ${start}-${end}/${size}` });
}

/**
 * Builds the routes around the given state, which holds the stored files, the uploads and the
 * users. Several handlers share the /storage/ paths and Hono tries them in the order written:
 * stills, stored files, numbered uploads, built-in media, and at last a drawn picture for whatever
 * is left. Moving the last one up would hide those after it.
 */
export function pageRoutes(state: State) {
  // Goes with drawn pictures, stills and built-in media. Stored files are sent without it, because
  // a later POST to the same path replaces them.
  const caching = { 'Cache-Control': 'max-age=3600' };
  const svg = (c: Context, path: string) => c.body(drawPicture(path), 200, { 'Content-Type': 'image/svg+xml', ...caching });
  const png = (c: Context, path: string) => c.body(bitmap(path), 200, { 'Content-Type': 'image/png', ...caching });
  return (
    new Hono()
      // The object storage also takes stills of its films. Here all share one.
      .get('/storage/*', (c, next) =>
        c.req.query('x-oss-process')?.startsWith('video/snapshot')
          ? Promise.resolve(c.body(filmStill, 200, { 'Content-Type': 'image/jpeg', ...caching }))
          : next(),
      )
      .get('/storage/*', async (c, next) => {
        // The key is the full request path, the same one that the POST handler stores under.
        const file = state.stored.get(c.req.path);
        return file ? sendFile(c, file) : next();
      })
      .get('/storage/uploads/:file', c => {
        // File names count from 1 and the array from 0: "3.jpg" is read as 3 and finds index 2. A
        // name without a leading number gives NaN, which finds nothing and ends in a 404.
        const upload = state.uploads[Number.parseInt(c.req.param('file'), 10) - 1];
        return upload ? sendFile(c, upload) : c.notFound();
      })
      .post('/storage/*', async c => {
        const type = c.req.header('content-type') ?? '';
        // A second POST to a path overwrites the first. The bytes live in the state and not on
        // disk.
        state.stored.set(c.req.path, { type, bytes: new Uint8Array(await c.req.arrayBuffer()) });
        return c.body(null);
      })
      .get('/storage/:file', (c, next) => {
        const file = media[c.req.param('file')];
        return file ? Promise.resolve(sendFile(c, file, caching)) : next();
      })
      .get('/storage/*', c => (c.req.path.endsWith('.png') ? png : svg)(c, c.req.path.slice('/storage/'.length)))
      .get('/poster/mini-code', c => svg(c, `code/${c.req.url.length}`))
      .get('/agreement', c => {
        // Whatever protocol is asked for, except privacy, shows the user agreement.
        const [title, body] = (c.req.query('protocol') === 'privacy' ? agreements.privacy : agreements.agreement) ?? ['', ''];
        return c.html(page(title, body));
      })
      .post('/partner/fuel/services/v3/begin/getSecretCode', c => c.json({ code: 200, data: 'sandbox-secret-code', message: '' }))
      .get('/partner/:cinema{cinema|cinema-test}/api/v2/platform/getToken', c =>
        c.json({ code: 200, data: { accessToken: 'sandbox-cinema-token' }, message: '' }),
      )
      .get('/partner/taobao/detail', c => {
        // The data carries {origin} where the server's own address belongs. Replacing it in the
        // serialised text reaches fields at any depth, and the addresses then point to the host by
        // which the client reached the server.
        const { origin } = new URL(c.req.url);
        return c.json(JSON.parse(JSON.stringify(taobaoDetail(c.req.query('item_id') ?? '')).replaceAll('{origin}', origin)));
      })
      .get('/partner/taobao/bind', c => {
        // Opening the page is already the consent. An unknown or absent user number matches
        // nobody, yet the page is the same.
        for (const user of state.users.values()) if (user.id === Number(c.req.query('user'))) user.hasTaobao = true;
        return c.html(page('淘宝授权', '<p>授权成功，请返回应用继续操作。</p>'));
      })
      .get('/partner/*', c => {
        const path = c.req.path.slice('/partner/'.length);
        // Only the first part of the path counts, so /partner/pay/anything shows the payment page
        // too. The routes for particular partner calls are registered above and so come before
        // this one.
        const linkPage = linkPages[path.split('/')[0] ?? ''];
        if (linkPage) return c.html(page(...linkPage));
        const title = partnerTitles.find(([start]) => path.startsWith(start))?.[1] ?? '合作服务';
        return c.html(page(title, '<p>这里是合作方页面的替代页，仅用于开发环境。</p>'));
      })
  );
}
