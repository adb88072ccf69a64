/*
 * Checks the lists of regular goods: putting approved ones on the shelf and taking them down,
 * deleting several together, and what staff without the right to delete still see. The tests move
 * between the shelf and the page behind 上架商品, where goods are sorted by the state of their review.
 * The numbers in the tabs show whether an action reached the list, so they are awaited after it.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { loginAsMerchant, openDashboard, setUpApp } from './support';

const app = setUpApp();
const { text, label, button } = app;

const back = () => label('返回').click();
/**
 * The juice is matched by the start of its title only, the other two by their full names, which
 * also go into the labels of their tick boxes.
 */
const [tea, voucher, juice] = ['围炉煮茶 4 人位 含 6 样茶点', '邻里超市 100 元代金券 全场通用', /^鲜榨果茶家庭装/];

it('approved goods go on the shelf, stand in the market at once, and are taken down again', async () => {
  await openDashboard(app);
  // Makes one more approved item that isn't on sale, which gives the 5 below and, once it is on
  // the shelf, the 4.
  await app.control('goods', { id: 50109, audit_status: 2, is_sale: 0, category_id: 4 });
  await text('常规商品').click();
  await text('新品预告').click();
  await text('暂无添加商品').waitFor();
  await app.page.setViewportSize({ width: 320, height: 568 });
  const picture = await app.placeOf(app.page.locator('img[src*="empty"]').locator('visible=true'));
  // The right edge is x plus width: a picture at 120 that is 200 wide would just fit into 320.
  assert.ok(picture.x + picture.width <= 320, 'the picture fits beside the categories');
  // Back to the usual size, so the later steps aren't run on the narrow screen.
  await app.page.setViewportSize({ width: 375, height: 812 });
  await text('+ 上架商品').click();
  await text('审核通过(5)').waitFor();
  await text('审核中').waitFor();
  const flowers = '红玫瑰花束 11 枝 附手写贺卡';
  await text(flowers).waitFor();
  // The last 上架 belongs to the flowers, which is why they are the ones that leave this list.
  await button('上架', -1).click();
  await text('上架成功').waitFor();
  await text('审核通过(4)').waitFor();
  await text(flowers).waitFor({ state: 'detached' });

  await back();
  await text(flowers).waitFor();
  await button('下架').click();
  await text(/^是否确认所选商品下架/).waitFor();
  await button('确定').click();
  await text('下架成功').waitFor();
  await text('暂无添加商品').waitFor();
});

it('goods are deleted together, but not those that were only ticked or that sell', async () => {
  await openDashboard(app);
  await text('常规商品').click();
  await text('+ 上架商品').click();
  await text('管理').click();
  // The last 删除 acts on the ticked goods; with none ticked it only gives a hint.
  await button('删除', -1).click();
  await text('您还没有选择商品').waitFor();
  for (const goods of [tea, voucher]) await label(`选择${goods}`).click();
  await button('删除', -1).click();
  await button('取消', -1).click();
  // Cancelling keeps both the goods and their ticks, so the next 删除 needs no new choice.
  await text(tea).waitFor();
  await button('删除', -1).click();
  await button('确定').click();
  await text('删除成功').waitFor();
  await text('审核通过(2)').waitFor();
  // Waiting for goods that stay makes sure the list is drawn before the tea is counted.
  await text(juice).waitFor();
  assert.equal(await text(tea).count(), 0);

  // All that can be ticked goes, and what sells stays.
  await text(/^审核失败/).click();
  await text('驳回原因').click();
  await text('商品图片模糊，请更换清晰的实拍图后重新提交').waitFor();
  await button('确定').click();
  await text('管理').click();
  await label('全选').click();
  await button('删除', -1).click();
  await button('确定').click();
  await text('审核失败(1)').waitFor();
  await text(/^空中瑜伽体验课/).waitFor();
});

it('staff without the right to delete may edit goods and put them on the shelf', async () => {
  // Goes the long way over the login, because the role is chosen there.
  await app.open({ token: 'sandbox-token' });
  await text('组件展示').click();
  await text('商家后台').click();
  await text('商家中心').click();
  await loginAsMerchant(app, 'staff');
  await text('常规商品').click();
  await text('+ 上架商品').click();
  await text(tea).waitFor();
  assert.ok(await button('编辑').isVisible());
  await text('管理').click();
  await label('全选').waitFor();
  assert.equal(await button('删除').count(), 0);
  await text(/^审核失败/).click();
  await text('驳回原因').waitFor();
  // For these staff even 管理 is missing among the refused goods.
  assert.equal(await text('管理').count(), 0);
  assert.equal(await button('删除').count(), 0);
});
