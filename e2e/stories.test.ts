/*
 * Plays two long stories in which one phone passes from a first user to a second, and proves that
 * nothing of the first shows up again. The first user leaves traces wherever the app could keep
 * them: searches, carts, forms, lists, settings. Then watchFor starts noting the first user's
 * words, the second user signs in and visits the same places, and the list of words seen must be
 * empty. One story changes users by signing out, the other by a session that the server ends.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { stepsOf } from './people';
import { setUpApp } from './support';

// What people do over several features, each story with one state of the server.
const app = setUpApp();
const { text, button, label } = app;
const { openTab, signIn } = stepsOf(app);

/**
 * The awaited name tells whose account the page shows, so the step fails if it still belongs to
 * the user before.
 */
async function openCentre(name: string) {
  await openTab(4);
  await text(name).waitFor();
}

/** From now on notes each of these words that comes on the screen, be it for a moment, as text or in a field. */
async function watchFor(words: string[]) {
  // Resolves once the observer stands, and hands back a function that reads what was noted. The
  // notes live in the page, so a reload in between would lose them.
  await app.page.evaluate(list => {
    const seen = new Set<string>();
    // No named function: it would call a helper that the page doesn't have.
    new MutationObserver(() => {
      // What stands in a field isn't part of textContent, so the values are gathered separately.
      const fields = [...document.querySelectorAll('input, textarea')].map(field => (field as HTMLInputElement).value);
      const shown = [document.body.textContent, ...fields].join('\n');
      for (const word of list) if (shown.includes(word)) seen.add(word);
    }).observe(document.body, { subtree: true, childList: true, characterData: true, attributes: true });
    // Kept on window because the later call that reads the set is a separate evaluate and shares
    // no variables with this one.
    Object.assign(window, { seenWords: seen });
  }, words);
  return () => app.page.evaluate(() => [...(window as unknown as { seenWords: Set<string> }).seenWords]);
}

it('two users of one phone, one after the other: nothing of the first is left for the second', async () => {
  const { page } = app;
  const position = { latitude: 28.19, longitude: 112.98, cityCode: '0731', district: '芙蓉区', address: '湖南省长沙市', errorCode: 0 };
  // Runs before the app's own scripts at every load, so the position is there when the app asks
  // for it. It has to be registered before open.
  await page.addInitScript(fix => Object.assign(window, { hostAnswers: { 'positioning.start': fix } }), position);
  await app.open({ token: 'sandbox-token' });

  const openSearch = async () => {
    await text('组件展示').waitFor();
    await label('粘贴宝贝标题/输入关键字搜索').click();
    await text('历史记录').waitFor();
  };
  await openSearch();
  // What the first user types begins with 甲的, so that one entry in the watch list covers all of
  // it.
  await page.getByPlaceholder('粘贴宝贝标题/输入关键字搜索').fill('甲的裙子');
  await text('搜索').click();
  await app.settled();
  await app.goBack();
  // Makes sure that the search really was remembered; otherwise its absence later would mean
  // nothing.
  await text('甲的裙子').waitFor();
  await app.goBack();
  // Both carts.
  const openCart = async (tab: number) => {
    await openTab(tab);
    await app.settled();
    await label('更多', -1).click();
    await text('购物车', -1).click();
  };
  await openCart(1);
  await text('湘味小馆（文艺路店）').waitFor();
  await label('选择湘味小馆（文艺路店）').click();
  await app.goBack();
  await openCart(2);
  await text(/^结算/).waitFor();
  await app.settled();
  await app.goBack();

  // The personal centre and what it leads to.
  await openCentre('测试用户');
  await text('收货地址').click();
  await label('编辑地址').click();
  // Waits until the stored address has filled the form. The number is a value of a field, which a
  // search for text wouldn't find.
  await page.waitForFunction(() => [...document.querySelectorAll('input')].some(({ value }) => value === '13800000000'));
  await app.settled(); // until the form has slid in
  await app.goBack();
  // Going back from the form asks first; this answers it, and the next step leaves the list of
  // addresses.
  await text('退出').click();
  await app.goBack();
  await text('商学院').click();
  await text('输入视频/音频标题搜索').click();
  await page.getByPlaceholder('输入视频/音频标题搜索').fill('甲的课程');
  await page.keyboard.press('Enter');
  await app.settled();
  await app.goBack(2);
  const openSettings = async () => {
    await text('社群', -1).click();
    await label('消息通知').click();
    await label('设置', -1).click();
    await text('评论权限').waitFor();
  };
  const isChosen = (title: string) => label(title).and(page.locator('[aria-checked=true]')).waitFor();
  await openSettings();
  // The first user starts from 所有人 and changes it, so finding 所有人 again for the second shows that
  // the choice wasn't carried over.
  await isChosen('所有人');
  await label('不可评论').click();
  await isChosen('不可评论');
  await app.goBack(3);
  await text('领券中心', -1).click();
  await button('领取', 1).click();
  await text('领取成功').waitFor();
  await text('知道了').click();
  await button('去使用').waitFor();
  await text('知道了').waitFor({ state: 'detached' });
  await app.goBack();

  await label('设置').click();
  await text('退出登录').click();
  // Started after the first user has signed out and before the second signs in, so that even a
  // short flash of old data counts. 138****0000 is the masked form of 13800000000.
  const seen = await watchFor(['甲的', '测试用户', '1288.6', 'TEST01', '13800000000', '138****0000', '李大伯']);
  await signIn('13800000001', 'abc123');

  await openSearch();
  await app.goBack();
  await openCart(1);
  await text('购物车内暂时没有任何商品哦~').waitFor();
  await app.goBack();
  await openCart(2);
  await text('您的购物车内没有宝贝哦~').waitFor();
  await app.goBack();
  await openCentre('小禾');
  await text('收货地址').click();
  // A new address form is where the first user's number would turn up if the form kept its old
  // values.
  await text('添加收货地址').click();
  await app.settled();
  await app.goBack();
  await text('退出').click();
  await app.goBack();
  await text('商学院').click();
  // Opening this search is enough: a remembered 甲的课程 would appear and be noted.
  await text('输入视频/音频标题搜索').click();
  await app.settled();
  await app.goBack(2);
  await openSettings();
  await isChosen('所有人');
  await app.goBack(3);
  await text('领券中心', -1).click();
  await text('等待开始').waitFor();
  // count doesn't wait, so the list has to be there first, which 等待开始 shows.
  assert.equal(await text('去使用').count(), 0);
  assert.deepEqual(await seen(), []);
});

it('the session of a merchant ends: the next user of the phone runs another shop, and finds forms, searches and lists of their own', async () => {
  const { page } = app;
  // With the stored shop token the first user gets into the back office without a code; the second
  // has to enter one.
  await app.open({ token: 'sandbox-token', stored: { appConfig: { isFirst: false }, shopToken: 'sandbox-shop-token' } });
  const openGallery = async (section: string) => {
    await openTab(0);
    await text('组件展示').click();
    await text(section).click();
  };
  const openGoodsForm = async () => {
    await text('常规商品').click();
    await text('+ 上架商品').click();
    await text('添加商品').click();
    await label('商品名称').waitFor();
  };
  const openVoice = async () => {
    await label('更多', -1).click();
    await text('语音播报').click();
    // Waits for the switch to be enabled: until then its position isn't settled and a click would
    // be lost.
    await page.getByRole('switch', { name: '语音播报', disabled: false }).waitFor();
  };
  const backHome = async () => {
    await label('返回', -1).click();
    await text('组件展示').waitFor();
  };

  await text('组件展示').waitFor();
  await label('粘贴宝贝标题/输入关键字搜索').click();
  await page.getByPlaceholder('粘贴宝贝标题/输入关键字搜索').fill('甲的裙子');
  await text('搜索').click();
  await app.settled();
  await app.goBack(2);

  await openGallery('商家后台');
  await openVoice();
  await page.getByRole('switch', { name: '语音播报' }).click();
  // Off and enabled again means that the change has been taken; leaving earlier could cut it
  // short.
  await page.getByRole('switch', { name: '语音播报', checked: false, disabled: false }).waitFor();
  await app.goBack();
  await text('商家中心').click();
  await text('经营数据').waitFor();
  await openGoodsForm();
  await label('商品名称').fill('甲的咖啡');
  await label('返回', -1).click();
  // Leaving the goods form offers to keep a draft. Accepting it leaves something that the next
  // user must not find.
  await button('确定').click();
  await text('保存草稿成功').waitFor();
  await app.goBack(2);
  await backHome();

  const income = ['钱包', '任务钱包', '收益报表', '我的团队', '粉丝订单'];
  // Called once for either user: first to load the lists, then, with the watch running, to bring
  // up whatever was kept of them.
  const visitLists = async () => {
    await openGallery('收益与提现');
    for (const title of income) {
      await text(title).click();
      await app.settled();
      await app.goBack();
    }
    await app.goBack(2);
    await openTab(4);
    for (const title of ['待付款', '待发货']) {
      await text(title, -1).click();
      await app.settled();
      await app.goBack();
    }
    await label('消息', -1).click();
    await app.settled();
    await app.goBack();
  };
  await visitLists();

  const openEntryForm = async () => {
    await openGallery('跳转与会话');
    await text('入驻下一步（自营）').click();
    await text('入驻步骤 1 → 2').waitFor();
    await text('商家入驻（自营）').click();
    await label('请输入您的公司名称').waitFor();
  };
  await openEntryForm();
  await label('请输入您的公司名称').click();
  await label('请输入您的公司名称').fill('甲的公司');
  await app.goBack();
  await text('退出').waitFor();
  await text('退出').click();
  // Ends the session from the server's side, without the sign-out button. The tab opened next
  // sends the request that meets the 401.
  await app.control('fail', { path: '/ucenter', code: 401, message: '登录已失效' });
  await openTab(4);
  await text('密码登录').waitFor();
  const seen = await watchFor(['甲的', '1288.6', 'TEST01', '13800000000', '138****0000', '李青禾', '湘味小馆（文艺路店）']);
  await signIn('13800000001', 'abc123');
  await label('粘贴宝贝标题/输入关键字搜索').click();
  await text('历史记录').waitFor();
  await app.goBack();
  await visitLists();
  await openEntryForm();
  // Read directly and not only watched for, since an old entry must be gone and not just replaced.
  assert.equal(await label('请输入您的公司名称').inputValue(), '');
  await app.goBack();
  await text('退出').click();

  await openGallery('商家后台');
  await text('商家中心').click();
  // The shop access of the first user must have gone with the session, so this form appears before
  // the dashboard.
  await label('请输入手机号码').fill('13800000001');
  await label('短信验证码').fill('1234');
  await text('确定').click();
  await text('经营数据').waitFor();
  await openGoodsForm();
  assert.equal(await label('商品名称').inputValue(), '');
  await app.goBack(3);
  await backHome();
  await openGallery('商家后台');
  await openVoice();
  // The first user switched the voice off; for the next one it must be on.
  assert.ok(await page.getByRole('switch', { name: '语音播报' }).isChecked());
  assert.deepEqual(await seen(), []);
});
