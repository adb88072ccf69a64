/*
 * Follows a post from writing through review to a reply, and the comment settings from one choice
 * to the next. Several users share one phone: `goOnAs` swaps the stored token and reloads, so what
 * the server keeps passes from one user to the next. The decision of the review comes from the
 * test itself, by `control('post', …)`.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { openCommunity, setUpApp } from './support';

const app = setUpApp();
const { text, label } = app;
const back = () => label('返回').click();

/** Another user takes the phone. */
async function goOnAs(token: string) {
  await app.page.evaluate(session => localStorage.setItem('tovi-secure.token', session), token);
  // The token is read from storage at the start, so the swap takes effect only with a reload.
  await app.page.reload();
  await text('邻里互助').waitFor();
}

async function addPicture(place: number) {
  // The wait must begin before the taps that open the chooser; its promise is awaited only after
  // them.
  const chooser = app.page.waitForEvent('filechooser');
  await label('添加图片或视频').click();
  await text('从相册中选择').click();
  await (await chooser).setFiles('src/asset/images/paySuccess.png');
  await label(`删除第${place}张图片`).waitFor();
}

async function publish() {
  await label('已阅读并同意').click();
  await text('发布').click();
  await text('确定').click();
}

it('a post goes through review, is corrected, and its author hears of a comment', async () => {
  await openCommunity(app);
  await text('发布').click();
  await label('动态内容').fill('楼下的猫生了三只小猫');
  await addPicture(1);
  await addPicture(2);
  await text('发布').click();
  // Without a tag the post is refused and the editor keeps its content, so the test can go on from
  // there.
  await text('请选择服务标签').waitFor();
  await label('发布标签').click();
  await text('闲置转让').click();
  await label('关闭').click();
  await publish();

  // The feed has turned to the topic, where nobody sees the post yet.
  await text(/还没有用户发言呢/).waitFor();
  // Status 2 sends the post back with this reason; status 1, set further down, shows it to others.
  await app.control('post', { audit_status: 2, audit_reason: '请说明如何领养' });
  await label('个人中心').click();
  await label('审核 14').click();
  await text('驳回原因').click();
  await text('请说明如何领养').waitFor();
  await text('确定').click();
  await text('修改动态').click();
  await label('删除第2张图片').waitFor();
  assert.equal(await label('动态内容').inputValue(), '楼下的猫生了三只小猫');
  await label('动态内容').fill('楼下的小猫找新家，可以先来看看');
  await publish();
  // The correction must leave the refused posts before it is looked for among those in review.
  await text('楼下的猫生了三只小猫').waitFor({ state: 'detached' });
  await text('审核中').click();
  await text('楼下的小猫找新家，可以先来看看').waitFor();
  await app.control('post', { audit_status: 1 });

  await goOnAs('sandbox-token-2');
  await app.page.getByRole('tab', { name: '闲置转让' }).click();
  await text('楼下的小猫找新家，可以先来看看').waitFor();
  await label('评论').click();
  await label('我也来说两句').click();
  await app.page.getByPlaceholder('我也来说两句').fill('我想领养一只');
  await text('发送').click();
  await text('评论成功').waitFor();

  await goOnAs('sandbox-token');
  await label('消息通知').click();
  await label('评论，4条新消息').click();
  await text('我想领养一只').waitFor();
  await text('回复').click();
  await app.page.getByPlaceholder(/^回复:/).fill('欢迎，晚上七点后都在');
  await text('发送').click();
  await text('回复成功').waitFor();
  await back();
  // The four new messages have been read, so the label no longer names a number.
  await label('评论').waitFor();
});

it("settings follow the newest choice that the server takes, and are each user's own", async () => {
  // `and` demands both on the same element: this title and being checked.
  const isChosen = (title: string) => label(title).and(app.page.locator('[aria-checked=true]')).waitFor();
  const openSettings = async () => {
    await label('消息通知').click();
    await label('评论，3条新消息').waitFor();
    await label('设置').click();
    await text('评论权限').waitFor();
  };
  await openCommunity(app);
  await openSettings();
  await app.control('fail', { path: '/social/notice/update-setting', code: 422, message: '暂时不能修改' });
  await label('不可评论').click();
  await text('暂时不能修改').waitFor();
  // A refused change falls back to the former choice.
  await isChosen('所有人');

  // Holds back the answer to the older choice while a newer one is made. When it comes late, it
  // must not overwrite the newer one.
  const first = await app.hold('/social/notice/update-setting');
  await label('不可评论').click();
  await first.asked;
  await label('我关注的人').click();
  await label('数字不提醒').click();
  await isChosen('我关注的人');
  first.release();
  await app.settled();
  await isChosen('我关注的人');
  await back();
  // With numbers turned off, the label only says that there is something new, where it said three
  // before.
  await label('评论，有新消息').waitFor();
  await label('设置').click();
  await isChosen('我关注的人');

  await goOnAs('sandbox-token-2');
  await label('消息通知').click();
  await label('设置').click();
  await isChosen('所有人');
});
