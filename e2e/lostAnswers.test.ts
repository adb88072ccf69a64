/*
 * Breaks the answers of calls that create or change something, and checks that nothing is made
 * twice unawares. Two tables hold the cases, and loops turn each entry into a test. For creations,
 * a form is filled in, its answer is lost and the button is pressed again; the number of calls
 * then tells whether the app sent again or led the user to a list first. For changes, the app has
 * to show the new state without another press. A failure is set after the form is ready, so that
 * it meets the call under test.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { stepsOf } from './people';
import { openCommunity, openDashboard, openLocalShops, setUpApp } from './support';

const app = setUpApp();
const { text, label, button } = app;
const { chooseTime, clickOnPage } = stepsOf(app);

/** The server carries the next call out, and its answer never comes. */
const loseAnswer = (path: string) => app.control('fail', { path, status: 502, isDone: true });

it('pays a withdrawal out once though its answer was lost', async () => {
  // Set before the app opens, since the form filled in below is the one for this channel.
  await app.control('payout', { channel: 'alipay' });
  await app.open({ token: 'sandbox-token' });
  await text('组件展示').click();
  await text('收益与提现').click();
  await text('钱包').click();
  await text('立即提现').click();
  await text('个人提现').click();
  await text('设置').click();
  // The keys are the labels of the fields, filled in the order they are written.
  for (const [name, value] of Object.entries({ 支付宝真实姓名: '李青禾', 支付宝账号: 'li@example.cn', 验证码: '1234' }))
    await label(name).fill(value);
  await text('确认添加').click();

  const withdraw = async () => {
    await label('提现金额').fill('100');
    await text('提交申请').click();
    await text('确定').click();
  };
  // Affects the next call alone, so the later withdrawals get their answers.
  await loseAnswer('/reflect/add');
  await withdraw();
  await text('提现结果未知，请以余额明细为准').waitFor();
  // The balance is fetched again and already lacks the first 100, which shows that the lost call
  // was carried out.
  await text('全部金额  1188.6').waitFor();
  // The field is emptied, so a further tap can't repeat the withdrawal by accident.
  assert.equal(await label('提现金额').inputValue(), '');
  // Another one of the same amount is another withdrawal, once the user has looked.
  await withdraw();
  // The second try with the same amount is held back by a question. The balance stays at 1188.6,
  // so nothing was sent, and the amount is kept for the user.
  await text('去核对').click();
  await text('余额明细').waitFor();
  await app.goBack();
  await text('全部金额  1188.6').waitFor();
  assert.equal(await label('提现金额').inputValue(), '100');
  // The user has now looked at the balance, so this try goes through without the question and
  // takes 1188.6 down to 1088.6.
  await withdraw();
  await text('您的提现申请已受理').waitFor();
  await text('确定').click();
  await text('全部金额  1088.6').waitFor();
});

const fill = async (fields: Record<string, string>) => {
  // One after another, because each fill acts on the shared page and takes the focus.
  for (const [name, value] of Object.entries(fields)) await label(name, -1).fill(value);
};
const choose = async (...choices: string[]) => {
  // In sequence, since a choice may be on show only after the one before it was tapped.
  for (const choice of choices) await text(choice, -1).click();
};

async function openGallery(...entries: string[]) {
  await app.open({ token: 'sandbox-token' });
  await choose('组件展示', ...entries);
}

async function openShop(name: string, token?: string) {
  await openLocalShops(app, token);
  await text(name).click();
  await text('商家详情').waitFor();
}

async function openHomeService(token = 'sandbox-token') {
  const services = { id: '84', config_list: [{ type: 'setting', businessType: 2, config: {} }] };
  const config = { active_icon: '', unactive_icon: '', business_id: 2, business_alias: '本地' };
  // Makes the home service the one block of the page, so that its entry is there without
  // scrolling.
  await app.control('config', { tabs: [{ key: 'oto', config, pages: { head: [], body: [services] } }] });
  await app.open({ token });
  await text('日常保洁').click();
}

async function findMallOrder(goods: string) {
  await openGallery('商城下单', '我的订单', '输入关键词搜索我的订单');
  await app.page.getByPlaceholder('输入关键词搜索').fill(goods);
  await text('搜索').click();
  // The end of the list shows that the search has been answered, so the caller doesn't tap an
  // order of an earlier list.
  await text('没有更多订单').waitFor();
}

/**
 * One case of the table below. write leaves a form ready to send, and press must work twice in a
 * row, the second time on whatever the failed first one left on the screen.
 */
interface Creation {
  path: string;
  write: () => Promise<unknown>;
  press: () => Promise<unknown>;
  /** What it leads to. */
  end: string | RegExp;
  /** The list that shows whether it was made: the user is asked to look there. Without it the second press sends. */
  list?: string | RegExp;
}

/** The last step of an order. */
const order = (name: string | RegExp) => async () => {
  // Stands inside the returned function, so that both presses wait: calls under way, such as those
  // for the price, have to end before the tap.
  await app.settled();
  await app.pass(2000); // the button takes one tap in that time
  await button(name, -1).click();
};

/**
 * Each key begins the name of its test. An entry with a list expects one call and a look at that
 * list; one without it expects two calls and then its end.
 */
const creations: Record<string, Creation> = {
  'a category of goods': {
    path: '/api/goods-category/add',
    async write() {
      await openDashboard(app);
      await choose('商品分类', '添加分类');
      await fill({ 分类名称: '茶点', 权重: '5' });
    },
    // The first call did add the category, so the second is turned down for its name. Reaching
    // that message proves both that the lost call was carried out and that the app sent again.
    press: () => text('确认添加').click(),
    end: '分类名称已存在',
  },
  'goods of a timed sale': {
    path: '/api/goods/add',
    async write() {
      const tea = '围炉煮茶 4 人位 含 6 样茶点';
      await openDashboard(app);
      await text('爆款商品', -1).click();
      await button(/^添加方式 /).click();
      await text('克隆常规商品', -1).click();
      // The picker takes a moment to come to rest, and confirming before it reports this value
      // could take another way of adding.
      await app.page.locator('[aria-valuetext="克隆常规商品"]').waitFor();
      await text('确定').click();
      await text('点击选择').click();
      await fill({ 搜索商品: tea });
      await text('搜索').click();
      await label(`选择${tea}`).click();
      await choose('确认选择', '开始创建');
      // Each date row is gone through twice, once for part 0 and once for part 1.
      for (const part of [0, 1]) {
        await chooseTime('开始日期 ', false, part);
        await chooseTime('结束日期 ', true, part);
      }
    },
    press: () => text('确认创建').click(),
    end: '添加商品成功',
  },
  'a promotion task': {
    path: '/api/promote/set',
    async write() {
      await openDashboard(app);
      await choose('推广任务', '添加推广任务', '选择商品');
      await text('剁椒鱼头').click();
      await text('确认选择').click();
      await text('重新选择').waitFor();
      await fill({ 任务名称: '招牌菜开春推广' });
      // The tiers get rising numbers: index 0 gives 第一档 1 copy and 1.5, index 2 gives 第三档 3 copies
      // and 3.5.
      for (const [index, tier] of ['第一档', '第二档', '第三档'].entries())
        await fill({ [`${tier}推广份数`]: `${index + 1}`, [`${tier}累计红包`]: `${index + 1}.5` });
      for (const row of ['开始日期', '开始时间', '结束时间']) await chooseTime(row);
      await chooseTime('结束日期', true);
    },
    // The confirmation belongs to the press, so the second press goes through it again.
    press: () => choose('确认添加', '确认'),
    end: '操作成功!',
    list: '等待开始',
  },
  'a demand task': {
    path: '/o2oadmin/api/task-order/send',
    async write() {
      await openGallery('需求任务', '任务广场', '发布任务');
      await app.page.getByRole('radio', { name: '指定任务' }).click();
      await label('阅读并同意').click();
      await text('确定').click();
      await fill({ 任务标题: '帮忙浇花', 任务内容: '店里有水壶', 指定手机号码: '13800000000', '奖励金额（用户实际到账）': '20.5' });
    },
    press: () => text('确认发布').click(),
    end: '任务广场',
    list: '需求任务',
  },
  'a project': {
    path: '/o2oadmin/api/project-order/share',
    async write() {
      await openShop('湘味小馆（文艺路店）');
      await text('分享项目').click();
      // The count is awaited here because the end of this case is measured against it.
      await text('待付款(13)').waitFor();
      await button('分享项目', -1).click();
      await fill({
        姓名: '李青禾',
        电话: '13800000000',
        项目地址: '文艺路 1 号',
        工期: '15',
        施工内容: '厨房翻新',
        保修时长: '24',
        金额: '99',
      });
      await label('项目区域').click();
      await choose('湖南省', '长沙市', '芙蓉区', '确定');
    },
    // Each press makes a project: 13 before, 14 after the lost answer and 15 after the second
    // call, which is the end this case waits for.
    press: async () => {
      await button('分享项目', -1).click();
      await text('确认').click();
    },
    end: '待付款(15)',
  },
  'the review of a shop': {
    path: '/o2o/shop-evaluate/add',
    async write() {
      await openShop('山野咖啡（国金店）');
      await choose('评价', '我要评价');
      // Seven characters, above the five that the placeholder asks for.
      await app.page.getByPlaceholder('请输入具体评价，不少于5个字…').fill('手冲咖啡特别香');
    },
    press: () => button('发表评价', -1).click(),
    end: '评论成功！',
  },
  'a post of the community': {
    path: '/social/feed/add',
    async write() {
      await openCommunity(app);
      await text('发布').click();
      await fill({ 动态内容: '楼下的猫生了三只小猫' });
      await label('发布标签').click();
      await text('闲置转让').click();
      await label('关闭').click();
      await label('已阅读并同意').click();
    },
    press: () => choose('发布', '确定'),
    end: /还没有用户发言呢/,
  },
  'an address': {
    path: '/maker/user-address/set',
    async write() {
      await openGallery('商城下单', '有规格');
      await text(/^湖南省.*1204$/).click();
      await text('新增地址').click();
      await fill({ 联系人: '小禾', 手机号: '13800000001', 详细地址: '文艺路 9 号' });
      await choose('请选择地址', '湖南省', '长沙市', '芙蓉区', '文艺路街道', '确定');
    },
    // The wait is part of press rather than of write, because the second press needs it as well.
    press: async () => {
      await app.pass(3000); // the button takes one tap in that time
      await text('保存').click();
    },
    end: '地址保存成功',
  },
  'an order of the mall': {
    path: '/maker/order/create',
    write: () => openGallery('商城下单', '有规格'),
    press: order('提交订单'),
    end: '收银台',
    list: '我的订单',
  },
  'an order of a lucky group-buy': {
    path: '/maker/lucky/order-create',
    async write() {
      await openGallery('商城商品');
      await text('幸运拼团即将开始').waitFor();
      await app.control('sales', { at: 120 }); // it has begun
      await choose('幸运拼团即将开始', '立即参与');
    },
    press: order('提交订单'),
    end: '收银台',
    list: '我的订单',
  },
  'an order to be delivered': {
    path: '/o2o/order/create',
    async write() {
      await openShop('湘味小馆（文艺路店）');
      await text('到家商品').click();
      await label('加入购物车 小炒黄牛肉').click();
      await text('去结算').click();
      // The order screen is ready once the total is worked out; before that the press could meet
      // an unfinished form.
      await text(/^合计 ¥65/).waitFor();
    },
    press: order(/提交订单$/),
    end: /确认支付$/,
    list: '我的订单',
  },
  'a bill': {
    path: '/o2o/order/create',
    async write() {
      await openShop('暖心花店');
      await text('去买单').click();
      await fill({ 消费金额: '200' });
      // Waits for the amount to pay, worked out from the 200 typed in, so that the press sends a
      // finished bill.
      await text('¥194.8').waitFor();
    },
    press: order('确认买单'),
    end: /确认支付$/,
    list: '我的订单',
  },
  'an order of a service at home': {
    path: '/o2o/order/create',
    async write() {
      await openHomeService();
      await text('请选择服务地址').click();
      await text(/文艺路 88 号/).click();
      await text('请挑选商品规格').click();
      await label('深度日常保洁').click();
      await choose('确认选择', '请挑选服务机构');
      await label('选择 湘味小馆（文艺路店）').click();
      await choose('请选择预约日期', '确定', '请选择预约时间', '确定', '确认选择');
    },
    press: order(/立即付款$/),
    end: /确认支付$/,
    list: '我的订单',
  },
  'an order of hot goods': {
    path: '/o2o/order/create',
    async write() {
      await openShop('老街口味虾馆');
      // The same goods can stand elsewhere on the page too. The following axis takes the first
      // match after the heading 爆品专区, so the order is one of hot goods.
      await app.page.locator('//*[text()="爆品专区"]/following::*[text()="招牌口味虾 3 斤 + 凉菜 2 份"]').first().click();
      await text(/^自购省/).click();
      // A total that begins with 0 doesn't match, so this waits until the price is there.
      await text(/^合计 ¥[1-9]/).waitFor();
    },
    press: order(/提交订单$/),
    end: /确认支付$/,
  },
};

/** Counts how often a path is called from now on. */
function countCalls(path: string) {
  // An object rather than a number, so that the caller sees what the listener adds after this
  // function has returned.
  const calls = { count: 0 };
  app.page.on('request', request => {
    // Compares the whole path without its query, and POST alone, so reads and calls to longer
    // paths aren't counted.
    if (request.method() === 'POST' && new URL(request.url()).pathname === path) calls.count += 1;
  });
  return calls;
}

for (const [what, { path, write, press, end, list }] of Object.entries(creations)) {
  it(`${what} whose answer was lost ${list ? 'is not made again before the user has looked' : 'is sent again by the next press'}`, async () => {
    await write();
    // Counting and the failure start after write, so calls made while the form is filled in
    // neither count nor use up the failure.
    const calls = countCalls(path);
    await loseAnswer(path);
    await press();
    // Shows that the first press has come to its end; a second one before that would test a double
    // tap instead.
    await text('服务器异常').waitFor();
    await press();
    if (list) {
      // The second press brings up a question in place of a call, so the count stays at 1 while
      // the user is led to the list.
      await text('上次提交可能已成功，请先核对').waitFor();
      await text('去核对').click();
    }
    await text(list ?? end).waitFor();
    // For a bill, which has a list, 1 call is expected; for an address, which has none, 2.
    assert.equal(calls.count, list ? 1 : 2);
  });
}

for (const what of ['a bill', 'a demand task']) {
  it(`${what} that never arrived is sent again without a question`, async () => {
    // The names above have to be keys of creations, as a misspelt one would give undefined and
    // fail here.
    const { path, write, press, end } = creations[what] as Creation;
    await write();
    const calls = countCalls(path);
    // Without isDone the call isn't carried out. Both cases have a list and would ask after a lost
    // answer, so this checks that the app can tell the two failures apart.
    await app.control('fail', { path, status: 502 });
    await press();
    await text('服务器异常').waitFor();
    await press();
    await text(end).waitFor();
    assert.equal(calls.count, 2);
  });
}

const formsForVisitors = {
  'a home service': { open: () => openHomeService(''), shows: '请选择服务地址' },
  'the bill of a shop': {
    async open() {
      await openShop('暖心花店', '');
      await text('去买单').click();
    },
    shows: '买单规则',
  },
};

for (const [what, { open, shows }] of Object.entries(formsForVisitors)) {
  it(`a visitor sees ${what}`, async () => {
    await open();
    await text(shows).waitFor();
    // Looks once more after all calls have ended, because a sign-in screen brought up by a late
    // refusal would by then have covered the form.
    await app.settled();
    await text(shows).waitFor();
  });
}

/**
 * A case where the first press is also the last: make changes something, and sees has to come up
 * although the app got an error.
 */
interface Change {
  path: string;
  make: () => Promise<unknown>;
  /** What the user sees next, without another press. */
  sees: string | RegExp;
}

const changes: Record<string, Change> = {
  'a cancelled order of the mall': {
    path: '/maker/order/cancel',
    async make() {
      await findMallOrder('明前龙井');
      await text('取消订单').click();
    },
    sees: '已取消',
  },
  'a coupon of a shop': {
    path: '/o2o/shop-coupon/get',
    async make() {
      await openShop('山野咖啡（国金店）');
      await text('领取').click();
    },
    sees: '已领取',
  },
  "the day's sign-in": {
    path: '/signin/receive',
    make: () => openGallery('任务', '每日任务', '立即签到'),
    sees: '已签到',
  },
  'a demand task that was taken': {
    path: '/o2o/shop-task/orders-add',
    async make() {
      await openGallery('需求任务', '任务广场');
      await text('我要接单').waitFor();
      await clickOnPage('我要接单');
      await text('确认').click();
    },
    sees: '再次接单',
  },
  'a project that its shop has cancelled': {
    path: '/o2oadmin/api/project-order/cancel',
    // Starts from 13 unpaid projects; cancelling one has to bring the count to 12 without a reload
    // by the user.
    async make() {
      await openShop('湘味小馆（文艺路店）');
      await text('分享项目').click();
      await text('待付款(13)').waitFor();
      await choose('取消订单', '确定');
    },
    sees: '待付款(12)',
  },
};

for (const [what, { path, make, sees }] of Object.entries(changes)) {
  it(`${what} shows though the answer was lost`, async () => {
    // Set before make, which both opens the screen and sends the call; the failure is tied to the
    // path, so the calls on the way there aren't touched.
    await loseAnswer(path);
    await make();
    await text(sees).waitFor();
  });
}

it('shows whether a user joins the next periods by itself, which costs money, though answers were lost', async () => {
  await findMallOrder('丝绒哑光口红');
  await text(/显白不拔干/).click();
  // A locator looks the switch up at each use, so it serves for turning on and for turning off.
  const joins = app.page.getByRole('switch', { name: '当前活动自动参团' });
  await joins.click();
  // Two failures at once: the change is carried out without an answer, and asking for the state
  // fails too, so the app can't know yet how things stand.
  await loseAnswer('/maker/lucky/auto-join');
  await app.control('fail', { path: '/maker/lucky/is-auto-join', status: 502 });
  await text('确认开通').click();
  await text('服务器异常').waitFor();
  await text('取消').click();
  await text('确认开通').waitFor({ state: 'detached' });
  // The user has cancelled the dialog, yet the switch has to show on, because the first call did
  // take effect.
  await app.page.getByRole('switch', { name: '当前活动自动参团', checked: true }).waitFor();

  await joins.click();
  // This time asking for the state works, so the dialog closes by itself and the switch shows off.
  await loseAnswer('/maker/lucky/auto-join');
  await text('确认关闭').click();
  await text('确认关闭').waitFor({ state: 'detached' });
  await app.page.getByRole('switch', { name: '当前活动自动参团', checked: false }).waitFor();
});
