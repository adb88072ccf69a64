/*
 * Checks three merchant pages: applying for a service with its area, the figures by period, and
 * the payment code saved as a picture. Each test starts from openDashboard on the shared app and
 * taps its way by visible text. Where a call has to fail, the failure is set through app.control
 * before the tap that makes the call.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { openDashboard, setUpApp } from './support';

const app = setUpApp();
const { text, label } = app;

it('a merchant applies for a service all over a city, and then narrows it down', async () => {
  await openDashboard(app);
  await text('服务设置').click();
  await text('日常保洁').waitFor();
  await text('申请服务').click();
  await text('保存').click();
  await text('请选择服务类目').waitFor();

  await text('请选择服务类目').click();
  await text('月嫂服务').click();
  await text('确定').click();
  await text('月嫂服务').waitFor();
  await text('请选择服务范围').click();
  await text('湖南省').click();
  await text('长沙市').click();
  await text('芙蓉区').waitFor();
  // Confirming while the districts are shown but none is picked means the whole city, so the row
  // ends at 长沙市.
  await text('确定').click();
  await text('湖南省 长沙市').waitFor();
  await text('保存').click();
  await text('申请成功').waitFor();

  await text('审核中').click();
  // The lists of the other states stand beside the window.
  const change = text('月嫂服务').locator('xpath=following::*[text()="修改"][1]');
  await change.click();
  await text('修改服务').waitFor();
  await text('湖南省 长沙市').click();
  await text('芙蓉区').click();
  await text('确定').click();
  await text('湖南省 长沙市 芙蓉区').waitFor();
  await text('保存').click();
  await text('申请成功').waitFor();
  // The form is opened anew, so the district comes from what was saved.
  await change.click();
  await text('湖南省 长沙市 芙蓉区').waitFor();
  assert.deepEqual(app.errors, []);
});

it('a refused period leaves the figures and their tab', async () => {
  await openDashboard(app);
  await app.control('fail', { path: '/api/record/app-data-general', code: 500, message: '统计繁忙' });
  await text('今日付款金额(元)').click();
  // A failure set this way is spent on one call: 刷新 asks again and gets its figures.
  await text('刷新').click();
  await text('前一天同期').waitFor();
  await app.control('fail', { path: '/api/record/app-data-general', code: 500, message: '统计繁忙' });
  await text('近7日').click();
  await text('统计繁忙').waitFor();
  await text('前一天同期').waitFor();
  // The tab goes back to the period whose figures still stand, so the two agree.
  await app.page.getByRole('tab', { name: '今日', selected: true }).waitFor();
  await text('近7日').click();
  await text('环比增长').waitFor();
});

it('the code for bills goes into the album as a picture', async () => {
  await openDashboard(app);
  await text('买单二维码').click();
  await text('保存到相册').click();
  await text('图片已保存至相册').waitFor();
  const phone = await app.phone();
  // Reading each recorded path back as a blob proves the kind of file, and the list of one proves
  // a single save.
  const saved = await phone.evaluate(control =>
    Promise.all(control.callsTo('files.saveToAlbum').map(async ([path]) => (await (await fetch(String(path))).blob()).type)),
  );
  assert.deepEqual(saved, ['image/jpeg']);
  assert.ok(await label('返回').isVisible());
});
