/*
 * Reads, writes and watches in the community feed as a user would, with the feed as a bottom tab
 * beside the user's own page. The tests rely on the counts in button names and on places on the
 * screen to tell whether the feed has kept up and stayed put. Position permission is changed by
 * answers given for the phone, and the app learns of such a change by an event.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { setUpApp } from './support';

const app = setUpApp();
const { text, button, label } = app;

const tab = (pages: string, business_alias: string) => ({
  key: pages,
  config: { active_icon: '', unactive_icon: '', business_id: 2, business_alias },
  pages,
});

/** Opens the feed in a bottom tab. */
async function openFeed() {
  await app.control('config', { tabs: [tab('vqcommunity', '邻里圈'), tab('me', '我的')] });
  await app.open({ token: 'sandbox-token' });
  await text('邻里互助').waitFor();
}

const openTopic = (name: string) => app.page.getByRole('tab', { name, exact: true }).click();

test('a reader likes and follows, and goes on to other topics and districts', async () => {
  await openFeed();
  await button('点赞').click();
  await text('点赞成功').waitFor();
  await button('点赞 1').waitFor();

  // Two of the first posts are by this author.
  assert.equal(await app.page.getByRole('button', { name: '关注', exact: true }).count(), 2);
  await button('关注').click();
  await text('关注成功').waitFor();
  // One tap changed both posts of this author. `count` doesn't wait, so the success message is
  // awaited before it.
  assert.equal(await app.page.getByRole('button', { name: '关注', exact: true }).count(), 0);
  await button('已关注').click();
  await text('是否取消关注？').waitFor();
  // Only the question is tested here; the author is still followed afterwards.
  await button('取消').click();
  await app.scrollTo(text('没有更多数据了'));

  await openTopic('闲置转让');
  await text(/还没有用户发言呢/).waitFor();
  await openTopic('美食探店');
  await text('没有更多数据了').waitFor();

  await label('位置：芙蓉区').click();
  await text('切换区县').click();
  await text('岳麓区').click();
  await label('位置：岳麓区').waitFor();
  await openTopic('邻里互助');
  await app.scrollTo(text('没有更多数据了'));
});

test('comments and replies are written and deleted; their post counts them and the reader stays where they were', async () => {
  await openFeed();
  const first = button(/^评论 \d+$/);
  await first.click();
  await text('全部评论(25)').waitFor();
  await label('我也来说两句').click();
  await app.page.getByPlaceholder('我也来说两句').fill('我也想去');
  await text('发送', -1).click();
  await text('评论成功').waitFor();
  await text('全部评论(26)').waitFor();

  await text('共12条回复 >').click();
  await text('全部评论(12)').waitFor();
  await button('回复', -1).click();
  await app.page.getByPlaceholder(/^回复:/).fill('晚上见');
  // Sends as the button does, which was used for the comment above.
  await app.page.keyboard.press('Enter');
  await text('全部评论(13)').waitFor();
  await text(/^回复.+:晚上见$/).waitFor();
  await app.page.keyboard.press('Escape');
  await text('共13条回复 >').waitFor();

  await button('删除').click();
  await text('是否确认删除该评论？').waitFor();
  await button('确定').click();
  await text('删除成功').waitFor();
  // Back from 26: the comment written above is the one deleted, while the reply under another
  // comment remains.
  await text('全部评论(25)').waitFor();
  await app.page.keyboard.press('Escape');
  // The post counts replies too: 25 comments and the 13 replies make 38.
  await button('评论 38').waitFor();
});

test('whoever comments far down in the feed stays there', async () => {
  await openFeed();
  await app.scrollTo(text('没有更多数据了'));
  // The number is optional, as a post without comments has a bare name.
  const commentable = app.page.getByRole('button', { name: /^评论( \d+)?$/ });
  const inView = async () => {
    for (const found of await commentable.all()) {
      const box = await found.boundingBox();
      // The limits leave out posts near the upper and lower edge, which may be partly covered or
      // cut off. The place is rounded so that fractions of a pixel don't fail the comparison at
      // the end.
      if (box && box.y > 150 && box.y < 650) return { y: Math.round(box.y), name: (await found.getAttribute('aria-label')) ?? '' };
    }
    throw new Error('no post in view');
  };
  await app.placeOf(text('没有更多数据了'));
  const before = await inView();
  // Pressed by coordinates, because a locator's click may scroll its target into view and so move
  // the feed whose place is being checked.
  await app.page.mouse.click(180, before.y + 15);
  await label('我也来说两句').click();
  await app.page.getByPlaceholder('我也来说两句').fill('路过');
  await text('发送', -1).click();
  await text('评论成功').waitFor();
  await label('关闭').click();
  // `slice(3)` cuts off the word and the space: "评论 12" gives 12 and then 13. A bare "评论" leaves
  // an empty string, which `Number` turns into 0, so 1 is expected.
  const counted = `评论 ${Number(before.name.slice(3)) + 1}`;
  await button(counted).waitFor();
  assert.deepEqual(await inView(), { y: before.y, name: counted });
});

test('a film plays in its post and over the whole screen, in a tab and in a screen of its own', async () => {
  await openFeed();
  const film = app.page.locator('video');
  const playsFrom = (second: number) =>
    app.page.waitForFunction(from => {
      const shown = document.querySelector('video');
      return shown && !shown.paused && shown.currentTime > from;
    }, second);
  const watch = async (leave: '退出全屏' | '返回') => {
    // The address has to contain both parts, which picks the still picture of this one film. The
    // visible one is taken, since the feed and the screen opened later may each have it in the
    // page.
    const cover = app.page.locator('img[src*="longFilm"][src*="snapshot"]').locator('visible=true');
    await app.scrollTo(button('播放'));
    await cover.waitFor();
    await button('播放').click();
    await playsFrom(0.2);
    await cover.waitFor({ state: 'detached' });
    await button('全屏').click();
    // The post's player must be gone first, or the next check could be met by it and not by the
    // one over the whole screen.
    await film.waitFor({ state: 'detached' });
    await playsFrom(0.2);
    assert.equal((await film.boundingBox())?.height, 812);
    await app.page.mouse.click(180, 300);
    const line = await app.placeOf(app.page.getByRole('slider'));
    await app.page.mouse.click(line.x + line.width / 2, line.y + line.height / 2);
    await playsFrom(25);
    await button(leave).click();
    await film.waitFor({ state: 'detached' });
    await button('播放').waitFor();
    await text('橘子洲头跑步的人').waitFor();
    // After leaving, the post is as before the first tap, with its cover and the play button.
    await cover.waitFor();
  };
  await watch('退出全屏');
  await app.page.getByTestId('tab-1').click();
  await text('社群').click();
  await text('阿岚的小厨房').waitFor();
  await watch('返回');
  await button('播放').click();
  // `watch` had moved the film beyond this point, so playing in the post goes on from there.
  await playsFrom(25);
});

test('without a position the followed users still have posts; once it is allowed the topics have theirs', async () => {
  await app.control('config', { tabs: [tab('me', '我的'), tab('vqcommunity', '邻里圈')] });
  await app.open({ token: 'sandbox-token' });
  await app.page.getByTestId('tab-1').waitFor();
  // Refused at the start, the app would end.
  await (await app.phone()).evaluate(phone => phone.answer('permissions.ACCESS_COARSE_LOCATION', 'denied'));
  await app.page.getByTestId('tab-1').click();
  await text('您当前未开启定位权限，请您开启权限后重试').waitFor();
  await label('位置：定位失败').waitFor();
  await openTopic('关注');
  // These posts don't depend on a district, so they load while the topics can't.
  await button('已关注').waitFor();
  await openTopic('邻里互助');
  await button('去设置').click();
  await text(/打开系统设置/).waitFor();
  await (await app.phone()).evaluate(phone => {
    phone.answer('permissions.ACCESS_COARSE_LOCATION', 'granted');
    // Stands for the return from the system settings. The new answer alone reaches nobody until
    // the app has a reason to ask again.
    phone.emit('app.state', 'active');
  });
  await label('位置：芙蓉区').waitFor();
  await text('阿岚的小厨房').waitFor();
});
