import assert from 'node:assert/strict';
import { readFile } from 'node:fs/promises';
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, resolve } from 'node:path';
import { after, afterEach, before, beforeEach } from 'node:test';
import { setTimeout as sleep } from 'node:timers/promises';
import { type Browser, type BrowserContext, chromium, type Locator, type Page, type Request } from 'playwright-core';
import type { ControlName } from '../sandbox/control';
import { type Sandbox, startSandbox } from '../sandbox/server';
import { clock } from '../sandbox/time';
import { settings } from '../src/config/settings';
import type { HostControl } from '../src/host/control/types';

/** Another build than the standard one can be tested by naming its folder. */
const site = resolve(process.env.WEB_BUILD ?? 'dist/web');
const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
};

/** Serves the built web app; every unknown path is the app itself. */
function serveSite(): Promise<Server> {
  const server = createServer(async (request, response) => {
    const path = decodeURIComponent(new URL(request.url ?? '/', 'http://localhost').pathname);
    const file = extname(path) ? path : '/index.html';
    try {
      const body = await readFile(join(site, file));
      response.writeHead(200, { 'Content-Type': types[extname(file)] ?? 'application/octet-stream' }).end(body);
    } catch {
      response.writeHead(404).end();
    }
  });
  return new Promise(resolve => server.listen(0, '127.0.0.1', () => resolve(server)));
}

/** Time goes by for all phones and the servers alike, and whatever is due happens. */
async function pass(browser: Browser | null, ms: number) {
  clock.ahead += ms;
  await Promise.all((browser?.contexts() ?? []).map(context => context.clock.runFor(ms)));
}

/**
 * Scripts click faster than any finger, and the app drops the second of two quick taps. So half a second goes by before
 * each click; what shall be quicker is a `dblclick` or goes through `page.mouse`.
 */
function slowFingers(someLocator: Locator) {
  const locators: Locator = Object.getPrototypeOf(someLocator);
  for (const name of ['click', 'dblclick'] as const) {
    const press = locators[name];
    locators[name] = async function (this: Locator, options) {
      await this.waitFor({ timeout: options?.timeout });
      await pass(this.page().context().browser(), 500);
      return press.call(this, options);
    };
  }
}

/** The app gives a request up after 5 s. On a busy machine that is no lost network. */
function patientRequests() {
  Object.defineProperty(XMLHttpRequest.prototype, 'timeout', { value: 0, writable: true });
}

function gate() {
  let open = () => {};
  const opened = new Promise<void>(resolve => {
    open = resolve;
  });
  return { opened, open };
}

const portOf = (address: string) => new URL(address).port;

/** Only a failing test waits this long, and a busy machine is no failure. */
const patience = 45_000;

/** The app in a phone-sized page with a sandbox server of its own, so that test files can run side by side. */
export class AppUnderTest {
  browser!: Browser;
  sandbox!: Sandbox;
  site!: Server;
  context!: BrowserContext;
  page!: Page;
  errors: string[] = [];
  /** Whether requests wait for their answers for ever. */
  isPatient = false;
  /** What the app waits for. */
  private readonly asked = new Set<Request>();

  get address() {
    return `http://127.0.0.1:${(this.site.address() as AddressInfo).port}/`;
  }

  /** What the user sees with exactly this text; of several the first one, or that `at` a place, -1 being the last. */
  text = (title: string | RegExp, at = 0) => this.page.getByText(title, { exact: true }).locator('visible=true').nth(at);
  /** Likewise, a button by its name. */
  button = (name: string | RegExp, at = 0) => this.page.getByRole('button', { name, exact: true }).locator('visible=true').nth(at);
  /** Likewise, a field or an icon by its label. */
  label = (name: string | RegExp, at = 0) => this.page.getByLabel(name, { exact: true }).locator('visible=true').nth(at);

  async start() {
    // First: without a browser, servers would keep the run from ending.
    this.browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH, args: ['--disable-background-networking'] });
    const page = await this.browser.newPage();
    slowFingers(page.locator('html'));
    await page.close();
    [this.sandbox, this.site] = await Promise.all([startSandbox({ apiPort: 0, shopPort: 0 }), serveSite()]);
  }

  async stop() {
    await this.browser?.close();
    await this.sandbox?.close();
    this.site?.close();
  }

  /** A fresh phone: nothing stored, server state as at the start. */
  async freshPhone() {
    for (const context of this.browser.contexts()) await context.close();
    await this.control('reset');
    this.errors = [];
    await this.switchOn();
  }

  /** Somebody else's phone, with the same servers. Its errors count here. */
  async otherPhone() {
    const { browser, sandbox, site, errors, isPatient } = this;
    const other = Object.assign(new AppUnderTest(), { browser, sandbox, site, errors, isPatient });
    await other.switchOn();
    return other;
  }

  private async switchOn() {
    this.context = await this.browser.newContext({
      viewport: { width: 375, height: 812 },
      hasTouch: true,
      isMobile: true,
      locale: 'zh-CN',
    });
    await this.context.clock.install({ time: clock.now() });
    if (this.isPatient) await this.context.addInitScript(patientRequests);
    // The built app knows the standard ports only.
    const ports = new Map([
      [portOf(settings.baseUrl), this.sandbox.apiPort],
      [portOf(settings.shopUrl), this.sandbox.shopPort],
    ]);
    await this.context.route(/^http:\/\/127\.0\.0\.1:(8791|8792)\//, route => {
      const url = new URL(route.request().url());
      url.port = String(ports.get(url.port));
      return route.continue({ url: url.href });
    });
    this.page = await this.context.newPage();
    this.page.setDefaultTimeout(patience);
    this.page.on('pageerror', error => this.errors.push(error.message));
    this.asked.clear();
    this.page.on('request', request => {
      if (['xhr', 'fetch', 'script'].includes(request.resourceType())) this.asked.add(request);
    });
    this.page.on('requestfinished', request => this.asked.delete(request));
    this.page.on('requestfailed', request => this.asked.delete(request));
    const slowdown = Number(process.env.SLOW_PROCESSOR);
    if (slowdown > 1) await (await this.context.newCDPSession(this.page)).send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  }

  /** Lets this much time go by at once: for guards against double taps, countdowns, toasts. The clock also runs by itself. */
  pass = (ms: number) => pass(this.browser, ms);

  /** The clock stands still meanwhile, but for what `pass` and clicks let go by: for what must come in quick succession. */
  async still(run: () => Promise<unknown>) {
    // A clock can only be stopped at a time that is still to come.
    const ahead = 5000;
    clock.ahead += ahead;
    await this.context.clock.pauseAt((await this.page.evaluate(() => Date.now())) + ahead);
    await run();
    await this.context.clock.resume();
  }

  /** Keeps the next call of a path from the server until `release`. `asked` resolves once the app has made the call. */
  async hold(path: string) {
    const asked = gate();
    const released = gate();
    await this.context.route(
      url => url.pathname === path,
      async route => {
        asked.open();
        await released.opened;
        // The app may have given up or be closed.
        await route.fallback().catch(() => {});
      },
      { times: 1 },
    );
    return { asked: asked.opened, release: released.open };
  }

  /** Repeats a step until this is so. */
  async until(isSo: () => boolean | Promise<boolean>, step: () => unknown = () => {}) {
    for (const start = Date.now(); !(await isSo()); ) {
      assert.ok(Date.now() - start < patience, `never so: ${isSo}`);
      await step();
      await this.pass(100);
      await sleep(50);
    }
  }

  /** Scrolls down until this is seen. */
  async scrollTo(wanted: Locator, step = 600) {
    await this.page.mouse.move(180, 500);
    await this.until(
      () => wanted.isVisible(),
      () => this.page.mouse.wheel(0, step),
    );
  }

  /** Where this stands once it has come to rest. */
  async placeOf(wanted: Locator) {
    let [place, before] = [await wanted.boundingBox(), ''];
    await this.until(async () => {
      before = JSON.stringify(place);
      place = await wanted.boundingBox();
      return place !== null && JSON.stringify(place) === before;
    });
    return place as NonNullable<typeof place>;
  }

  /** Until every answer has come and has had its effect. */
  async settled() {
    let rounds = 0;
    await this.until(() => {
      rounds = this.asked.size === 0 ? rounds + 1 : 0;
      return rounds > 3;
    });
  }

  /** Leaves one screen after another by the back key. */
  async goBack(times = 1) {
    for (let left = times; left > 0; left--) {
      await this.page.keyboard.press('Escape');
      await this.pass(600);
    }
  }

  /** The sandbox server's development-only switches, see `controls` in its routes. */
  async control(name: ControlName, body: object = {}) {
    const reply = await fetch(`http://127.0.0.1:${this.sandbox.apiPort}/__sandbox/${name}`, { method: 'POST', body: JSON.stringify(body) });
    if (!reply.ok) throw new Error(`sandbox control ${name}: ${reply.status}`);
  }

  /** Control over the browser's stand-ins for the phone. */
  phone() {
    return this.page.evaluateHandle(() => (window as unknown as { hostControl: HostControl }).hostControl);
  }

  /** Opens the app with this much stored; by default a phone whose first run is over. */
  async open({ token = '', stored = { appConfig: { isFirst: false } } as object | null } = {}) {
    if (stored) {
      await this.page.addInitScript(
        ([text, session]) => {
          // A frame within the app may have no storage.
          if (window !== window.top || localStorage.length > 0) return;
          localStorage.setItem('tovi.LOCAL_INFO', text as string);
          if (session) localStorage.setItem('tovi-secure.token', session);
        },
        [JSON.stringify(stored), token],
      );
    }
    await this.page.goto(this.address);
  }
}

/** Starts an app for the tests of one file and gives each test a fresh phone. No test may leave an error of the page behind. */
export function setUpApp() {
  const app = new AppUnderTest();
  app.isPatient = true;
  before(() => app.start());
  beforeEach(() => app.freshPhone());
  afterEach(() => assert.deepEqual(app.errors, []));
  after(() => app.stop());
  return app;
}

/** Opens a local-life page with nothing but its shops. */
export async function openLocalShops(app: AppUnderTest, token = 'sandbox-token') {
  const config = { active_icon: '', unactive_icon: '', business_id: 2, business_alias: '本地' };
  const shops = { id: '44', config_list: [{ type: 'setting', businessType: 2, config: {} }] };
  await app.control('config', { tabs: [{ key: 'oto', config, pages: { head: [], body: [shops] } }] });
  await app.page.addInitScript(() => {
    const fix = { latitude: 28.19, longitude: 112.98, cityCode: '0731', district: '湘江新区', address: '湖南省长沙市', errorCode: 0 };
    Object.assign(window, { hostAnswers: { 'positioning.start': fix } });
  });
  await app.open({ token });
}

/** Opens the list of local-life orders with those of one shop. */
export async function findLocalOrders(app: AppUnderTest, shop: string) {
  const config = { active_icon: '', unactive_icon: '', business_id: 2, business_alias: '本地订单' };
  await app.control('config', { tabs: [{ key: 'orders', config, pages: 'o2oOrder' }] });
  await app.open({ token: 'sandbox-token' });
  const { text } = app;
  await text('输入关键词搜索我的订单').click();
  await app.page.getByPlaceholder('输入关键词搜索').fill(shop);
  await text('搜索').click();
  await text('没有更多订单').waitFor();
}

/** Opens the dashboard of a merchant who is signed in. */
export async function openDashboard(app: AppUnderTest) {
  const { text } = app;
  await app.open({ token: 'sandbox-token', stored: { appConfig: { isFirst: false }, shopToken: 'sandbox-shop-token' } });
  await text('组件展示').click();
  await text('商家后台').click();
  await text('商家中心').click();
  await text('经营数据').waitFor();
}

/** On the merchants' login: by the account of this name, "owner" or one with few rights. */
export async function loginAsMerchant({ text, label }: AppUnderTest, name: string) {
  await text('账户密码登录').click();
  await label('请输入用户名').fill(name);
  await label('请输入密码').fill('a123456');
  await text('确定').click();
}

const position = { latitude: 28.19, longitude: 112.98, cityCode: '0731', district: '芙蓉区', address: '湖南省长沙市', errorCode: 0 };

/** The community in the bottom tabs. */
export async function openCommunity(app: AppUnderTest) {
  const config = { active_icon: '', unactive_icon: '', business_id: 2, business_alias: '社群' };
  await app.control('config', { tabs: [{ key: 'vq', config, pages: 'vqcommunity' }] });
  await app.page.addInitScript(fix => Object.assign(window, { hostAnswers: { 'positioning.start': fix } }), position);
  await app.open({ token: 'sandbox-token' });
  await app.text('邻里互助').waitFor();
}
