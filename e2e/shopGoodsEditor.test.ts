import { it } from 'node:test';
import { openDashboard, setUpApp } from './support';

const app = setUpApp();
const { text, label, button } = app;

const back = () => button('返回').click();
const valueIs = (name: string, value: string) =>
  app.page.waitForFunction(
    ([field, expected]) =>
      [...document.querySelectorAll<HTMLInputElement>(`[aria-label="${field}"]`)].some(input => input.value === expected),
    [name, value],
  );

/** Turns the wheel of a row's sheet to an entry, or takes what it shows. */
async function choose(row: string, entry?: string, at = 0) {
  await button(new RegExp(`^${row} `), at).click();
  if (entry) {
    await text(entry, -1).click();
    await app.page.locator(`[aria-valuetext="${entry}"]`).waitFor();
  }
  await text('确定').click();
  await text('确定').waitFor({ state: 'detached' });
}

async function write(row: string, content: string) {
  await button(new RegExp(`^${row} `)).click();
  await app.page.frameLocator('iframe').locator('[contenteditable=true]').fill(content);
  await text('保存').click();
  await text('保存').waitFor({ state: 'detached' });
}

it('goods left half done come back as a draft, and go to review once they are complete', async () => {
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
  await text('确认创建').click();
  await text('商品图片不可为空').waitFor();

  await button('添加图片').click();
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
  await text('审核中(2)').waitFor();

  await text('添加商品').click();
  await valueIs('商品名称', '');
});
