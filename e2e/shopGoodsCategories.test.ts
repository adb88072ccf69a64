/*
 * Follows a merchant's goods categories from adding to deleting, checks the limit of 30, and
 * starts lucky goods from a copy of regular ones. All tests begin at openDashboard. Many steps
 * rely on position, with index -1 for the last match, so the place of a new category in the list
 * counts.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { openDashboard, setUpApp } from './support';

const app = setUpApp();
const { text, label, button } = app;

it('a merchant adds a category, renames and disables it, and deletes it', async () => {
  await openDashboard(app);
  await text('商品分类').click();
  await text('添加分类').click();
  await text('确认添加').click();
  await text('分类名称不可为空').waitFor();
  await label('分类名称').fill('十个汉字的商品分类名');
  // Eleven characters are refused as a whole: the field keeps the ten filled before, it doesn't
  // cut the new text.
  await label('分类名称').fill('十一个汉字的商品分类名');
  await text('请输入不超过10个字').waitFor();
  assert.equal(await label('分类名称').inputValue(), '十个汉字的商品分类名');
  await text('确认添加').click();
  await text('权重不可为空').waitFor();
  // Of '05' only '0' stays, and 0 is a valid weight, as the category is then saved with it.
  await label('权重').fill('05');
  assert.equal(await label('权重').inputValue(), '0');
  await text('确认添加').click();
  await text('添加成功').waitFor();

  // The weight puts it at the end.
  await text('十个汉字的商品分类名').waitFor();
  await button('编辑', -1).click();
  await label('分类名称').fill('茶点');
  await text('确认保存').click();
  await text('保存成功').waitFor();
  await text('茶点').waitFor();
  await button('设为禁用', -1).click();
  await text('已设置为禁用').waitFor();
  await button('设为正常', -1).waitFor();
  await button('删除', -1).click();
  await button('确定').click();
  await text('删除成功').waitFor();
  await text('茶点').waitFor({ state: 'detached' });
});

it('with 30 categories none can be added', async () => {
  await openDashboard(app);
  const answer = {
    code: 200,
    data: { list: Array.from({ length: 30 }, (_, id) => ({ id, title: `分类${id}`, weight: 1, is_enable: 2 })) },
  };
  // Set before the page is opened, so that its first call already gets the 30 entries. The header
  // lets the page read an answer from another origin.
  await app.page.route(/goods-category\/list/, route => route.fulfill({ json: answer, headers: { 'access-control-allow-origin': '*' } }));
  await text('商品分类').click();
  await text('分类0').waitFor();
  // `force` skips the checks for an enabled, uncovered button, so the tap is made even when it
  // should do nothing.
  await text('添加分类').click({ force: true });
  await app.settled();
  assert.equal(await label('分类名称').count(), 0);
});

it('lucky goods begin as a copy of regular ones with one of their specs', async () => {
  await openDashboard(app);
  await text('幸运拼团').click();
  await button(/^添加方式/).click();
  await text('克隆常规商品').click();
  await text('确定').click();
  await text('开始创建').click();
  await text('请先选择克隆商品').waitFor();
  await text('点击选择').click();
  await text('确认选择').click();
  await text('您还未选择商品').waitFor();

  await button('筛选').click();
  await text('小吃饮品').click();
  await text('确定').click();
  await text('没有更多商品').waitFor();
  // The dot asks for at least one character after 选择, so a bare 选择 doesn't match.
  const first = label(/^选择./).first();
  // Cuts the two characters of 选择 off the label: '选择拿铁' would leave '拿铁'.
  const title = (await first.getAttribute('aria-label'))?.slice(2) ?? '';
  await text('请选择规格').click();
  await text('确认').click();
  // The sheet has to be gone before the goods behind it can be ticked.
  await text('确认').waitFor({ state: 'detached' });
  await first.click();
  await text('确认选择').click();
  await text('重新选择').waitFor();
  await text(title).waitFor();
  await text('开始创建').click();
  await label('商品名称').waitFor();
  assert.equal(await label('商品名称').inputValue(), title);
});
