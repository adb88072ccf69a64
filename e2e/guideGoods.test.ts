/*
 * Follows goods of Taobao and JD from the search to buying and sharing, and checks what the app
 * hands over to the phone. openGoods leads from the home page to the goods; buying then depends on
 * who is signed in and on the platform. Calls to the phone are recorded by a control object in the
 * page, which callsTo reads and which can also be told how to answer.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { stepsOf } from './people';
import { setUpApp } from './support';

const app = setUpApp();
const { text, label } = app;
/**
 * Runs inside the page. The result has one entry for each call, holding that call's arguments.
 */
const callsTo = async (name: string) => (await app.phone()).evaluate((control, wanted) => control.callsTo(wanted), name);

/** Finds the headphones on one of the shopping platforms and opens them. */
async function openGoods(platform: '淘宝' | '京东') {
  await text('组件展示').waitFor();
  await label('粘贴宝贝标题/输入关键字搜索').click();
  await text(platform).click();
  await app.page.getByPlaceholder('粘贴宝贝标题/输入关键字搜索').fill('降噪耳机');
  await text('搜索').click();
  await text(/头戴式无线降噪耳机/).click();
  await text('宝贝描述 4.8').waitFor();
}

const buy = () => text('自购省').click();

it('buying leads a visitor to sign-in', async () => {
  await app.open();
  await openGoods('淘宝');
  await buy();
  await label('请输入手机号码').waitFor();
});

it('buying binds the Taobao account first, then opens the coupon; JD goods open in the JD app', async () => {
  // This user's Taobao account is not bound yet: the first tap on 自购省 binds it, and only then can
  // the coupon be opened.
  await app.open({ token: 'sandbox-token-2' });
  await openGoods('淘宝');
  const binding = app.page.waitForResponse(/taobao\/bind/);
  await buy();
  await binding;
  const coupon = app.page.waitForResponse(/taobao\/coupon\?item_id=1002/);
  await text('领券').click();
  await coupon;

  // Back to the home page, where openGoods begins.
  await app.goBack(3);
  await openGoods('京东');
  await buy();
  await app.page.getByText(/打开京东/).waitFor();
  assert.match(String((await callsTo('toviJdlm.openJdAppByUrl'))[0]), /jd\/coupon\?item_id=3002/);
});

it('shares the text and the chosen pictures, and says when they can’t be saved', async () => {
  await app.open({ token: 'sandbox-token' });
  await openGoods('淘宝');
  await text('分享赚').click();
  await text('复制文案').click();
  await text('分享文案已复制！').waitFor();

  for (const place of [0, 1, 2]) await label('选择图片', place).click(); // the poster out, two others in
  await text('微信好友').click();
  await text('保存图片').click();
  await text('保存成功').waitFor();
  // Takes the second argument of the first call, the addresses of the pictures.
  const [[, sent] = []] = await callsTo('nativeMethod.shareMutileImage');
  assert.deepEqual(
    (sent as string[]).map(address => address.split('/').at(-1)),
    ['headphones-2.png', 'headphones-3.png'],
  );
  // One call for each of the two chosen pictures.
  assert.equal((await callsTo('files.saveToAlbum')).length, 2);

  // From here on saving throws inside the page, as it would on a phone that refuses it.
  await (await app.phone()).evaluate(control =>
    control.answer('files.saveToAlbum', () => {
      throw new Error('full');
    }),
  );
  await text('微信朋友圈').click();
  await text('保存失败，请检查权限').waitFor();
  // The guide to sharing in Moments must not appear when the pictures it needs were not saved.
  assert.equal(await text('朋友圈分享攻略').count(), 0);
});

it('sends the posters of materials to WeChat', async () => {
  await app.open({ token: 'sandbox-token' });
  await text('素材库').click();
  await label('分享素材').click();
  await text('微信好友').click();
  await text('取消').waitFor({ state: 'hidden' });

  await text('商城订单').click();
  await text('好物小编').waitFor();
  await app.placeOf(text('好物小编'));
  await stepsOf(app).clickOnPage('分享素材');
  await label('分享海报').waitFor();
  await text('微信好友').click();
  await text('取消').waitFor({ state: 'hidden' });
  const shares = await callsTo('nativeMethod.shareMutileImage');
  // Inside this callback app is the first argument of the recorded call, not the test's app. The
  // two entries are the shares from the two material screens.
  assert.deepEqual(
    shares.map(([app, pictures]) => [app, (pictures as string[]).length]),
    [
      ['wx', 3],
      ['wx', 3],
    ],
  );
});
