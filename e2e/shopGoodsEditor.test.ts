/*
 * Takes goods through the editor: a draft that is kept and loaded, the review, and the shop where
 * a buyer finds them, then timed sales and lucky group-buys begun as copies. The helpers work the
 * parts a plain fill can't reach: valueIs waits for loaded values, choose handles the sheets with
 * wheels, and write fills the rich text. Approval comes from app.control, which sets the state of
 * goods by id, and the tests then look at the lists as the merchant or at the shop as a buyer.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { openDashboard, openLocalShops, setUpApp } from './support';

const app = setUpApp();
const { text, label, button } = app;

const back = () => button('返回').click();
/**
 * Polls inside the page, because a draft or a copy may fill the fields after they are drawn, and a
 * single read could come too early. Several inputs may share the label; one with the value is
 * enough.
 */
const valueIs = (name: string, value: string) =>
  app.page.waitForFunction(
    ([field, expected]) =>
      [...document.querySelectorAll<HTMLInputElement>(`[aria-label="${field}"]`)].some(input => input.value === expected),
    [name, value],
  );

/** Turns the wheel of a row's sheet to an entry, or takes what it shows. */
async function choose(row: string, entry?: string, at = 0) {
  // The space closes the title, so a row whose title is merely longer isn't taken. `row` goes into
  // the pattern unescaped and must hold no brackets or other special characters. `at` picks among
  // rows with the same title.
  await button(new RegExp(`^${row} `), at).click();
  if (entry) {
    await text(entry, -1).click();
    // The wheel may still be turning after the tap; 确定 is pressed only once it reports the entry
    // as its value.
    await app.page.locator(`[aria-valuetext="${entry}"]`).waitFor();
  }
  await text('确定').click();
  await text('确定').waitFor({ state: 'detached' });
}

/**
 * Counted from today, so an end date set with it stays after a start date left at what the wheel
 * shows.
 */
const nextYear = () => `${new Date().getFullYear() + 1}年`;

async function write(row: string, content: string) {
  await button(new RegExp(`^${row} `)).click();
  // The editor lives in a frame of its own, which locators on the page don't look into.
  await app.page.frameLocator('iframe').locator('[contenteditable=true]').fill(content);
  await text('保存').click();
  await text('保存').waitFor({ state: 'detached' });
}

it('goods left half done come back as a draft, go to review once they are complete, and reach buyers once they are approved', async () => {
  await openDashboard(app);
  await text('常规商品').click();
  await text('+ 上架商品').click();
  await text('审核中(1)').waitFor();
  await text('添加商品').click();
  await label('商品名称').fill('手冲咖啡');
  await label('商品推广费比例(%)').fill('12');
  await back();
  await text('您正在编辑的商品信息还未保存，是否需要保存为草稿').waitFor();
  await button('确定').click();
  await text('保存草稿成功').waitFor();

  await text('添加商品').click();
  await text('是否需要加载原先保存草稿，取消后草稿信息将失效不再保存').waitFor();
  await button('确定').click();
  await valueIs('商品名称', '手冲咖啡');
  await valueIs('商品推广费比例(%)', '12');
  // A draft may be incomplete, new goods may not: the missing picture stops them here.
  await text('确认创建').click();
  await text('商品图片不可为空').waitFor();

  await button('添加图片').click();
  // The wait starts before the tap and is awaited after it, since the event could otherwise pass
  // unnoticed.
  const chooser = app.page.waitForEvent('filechooser');
  await text('从相册中选择').click();
  await (await chooser).setFiles('src/asset/images/paySuccess.png');
  await label('第1张图片').waitFor();
  await choose('商品分类', '小吃饮品');
  const amounts = { 原价: '30', '实际价格(元)': '22', '库存(个)': '0', '预警库存(个)': '0', 权重: '5' };
  for (const [name, amount] of Object.entries(amounts)) await label(name).fill(amount);
  await write('商品详情', '现磨现冲');
  await text('确认创建').click();
  await text('保存成功').waitFor();
  // One was in review at the start, and the new goods make it two.
  await text('审核中(2)').waitFor();
  await app.control('goods', { id: 50120, audit_status: 1 }); // for longer than a minute

  await text('添加商品').click();
  // Saving the goods uses up the draft: the form opens empty, without the question about loading
  // it.
  await valueIs('商品名称', '');

  const openShop = async () => {
    await openLocalShops(app);
    await text('湘味小馆（文艺路店）').click();
    await text('商家详情').waitFor();
  };
  await openShop();
  // The goods in review must be missing from the finished page, not just from one still loading.
  await app.settled();
  assert.equal(await text('手冲咖啡').count(), 0);
  // They were created with a stock of 0, so approval comes together with 8 pieces to sell.
  await app.control('goods', { id: 50120, audit_status: 2, stock: 8 });
  await openShop();
  await text('手冲咖啡').click();
  await text(/^自购省/).click();
  await text('提交订单').waitFor();
  await text('¥ 22.00').waitFor();
});

it('a change of the stock alone needs no new review', async () => {
  await openDashboard(app);
  await text('常规商品').click();
  await text('+ 上架商品').click();
  await button('编辑', 1).click();
  await label('库存(个)').fill('7');
  await text('确认保存').click();
  await text('保存成功').waitFor();
  await text('库存：7').waitFor();
  // Still the one from the start; a new review would have made it 2.
  await text('审核中(1)').waitFor();
});

/** Finds the goods to copy. */
async function beginCopy(entry: ReturnType<typeof text>, keyword: string) {
  await entry.click();
  await choose('添加方式', '克隆常规商品');
  await text('点击选择').click();
  await label('搜索商品').fill(keyword);
  await text('搜索').click();
}

it('goods of a timed sale begin as a copy of regular ones', async () => {
  const tea = '围炉煮茶 4 人位 含 6 样茶点';
  await openDashboard(app);
  await beginCopy(text('爆款商品', -1), tea);
  await label(`选择${tea}`).click();
  await text('确认选择').click();
  await text('开始创建').click();
  await valueIs('商品名称', tea);
  await text('确认创建').click();
  await text('请填写正确的有效期说明开始日期和开始时间').waitFor();
  // Both titles stand on two rows, and all four have to be set before the form is accepted.
  for (const part of [0, 1]) {
    await choose('开始日期', undefined, part);
    await choose('结束日期', nextYear(), part);
  }
  await text('确认创建').click();
  await text('添加商品成功').waitFor();
  await back();

  // 50120 has to be the id of the goods just added, as in the test of the draft; both tests add
  // exactly one.
  await app.control('goods', { id: 50120, audit_status: 2 });
  await text('爆款商品').click();
  await text(tea).waitFor();
});

it('a lucky group-buy begins with one spec of regular goods', async () => {
  await openDashboard(app);
  await beginCopy(text('幸运拼团'), '果茶家庭装');
  await text('没有更多商品').waitFor();
  await text('请选择规格').click();
  await text('确认').click();
  await label(/^选择鲜榨果茶家庭装/).click();
  await text('确认选择').click();
  await text('开始创建').click();

  await label('成团总人数').fill('10');
  await label('幸运用户人数').fill('2');
  await button(/^活动区域 /).click();
  // Here a province alone is enough for an area, with no city below it.
  await text('湖南省').click();
  await text('确定').click();
  await text('预览').waitFor();
  await choose('活动开始日期');
  await choose('活动结束日期', nextYear());
  await choose('是否售后', '不可售后');
  await text('当前活动商品抢购成功后不可申请售后，如有质量问题请电话联系商家').waitFor();
  await text('确认创建').click();
  await text('活动规则不可为空').waitFor();
  await write('活动规则', '满员后抽取幸运用户');
  await text('确认创建').click();
  await text('添加商品成功').waitFor();
  await back();

  await text('幸运拼团商品').click();
  await text('查看商品').click();
  // One more than the one from the start: the copy waits for its own review.
  await text('审核中(2)').waitFor();
});
