/*
 * Drives the goods form of the shop in a browser: one test writes new goods up to their review,
 * the other edits a stored description that carries scripts. Both begin on the dashboard, which
 * the hook opens before them, and find elements through the text, button and label of one shared
 * app. Pictures come in through chooseFile, which leaves the waiting to its caller, while choose
 * and changeCover return only once their effect shows. The description is edited inside an iframe,
 * so it is reached through editedText.
 */
import assert from 'node:assert/strict';
import { beforeEach, it } from 'node:test';
import { openDashboard, setUpApp } from './support';

const app = setUpApp();
const { text, button, label } = app;
const picture = 'src/asset/images/paySuccess.png';
/** Pottery for the shop. */
const rejected = 50110;

beforeEach(() => openDashboard(app));

/**
 * Listens for the chooser before open clicks: were the click awaited first, the event could pass
 * unheard.
 */
async function chooseFile(open: () => Promise<unknown>) {
  const [chooser] = await Promise.all([app.page.waitForEvent('filechooser'), open()]);
  await chooser.setFiles(picture);
}

/** Turns the wheel of a row to an entry. */
async function choose(row: string, entry: string) {
  await button(new RegExp(`^${row}`)).click();
  await text(entry, -1).click();
  await text('确定').click();
  // The sheet has to be gone, or a second call right after this one could press the 确定 of the
  // first.
  await text('确定').waitFor({ state: 'detached' });
}

/** Lifts the second picture by a long press and puts it in front of the first: it becomes the cover. */
async function changeCover() {
  const { mouse } = app.page;
  const sources = () =>
    Promise.all(
      [0, 1].map(place =>
        label(/^第\d张图片$/, place)
          .locator('img')
          .getAttribute('src'),
      ),
    );
  const before = await sources();
  const [first, second] = await Promise.all([label('第1张图片').boundingBox(), label('第2张图片').boundingBox()]);
  assert.ok(first && second);
  await mouse.move(second.x + 20, second.y + 20);
  await mouse.down();
  // The press has to last before the pointer moves; otherwise the picture isn't lifted.
  await app.pass(500);
  await mouse.move(first.x + 10, first.y + 20, { steps: 5 });
  await mouse.up();
  // With the sources [a, b] before, this waits for b in the first place, and then the whole order
  // must be [b, a]. Reading at once could still find the old order.
  await label('第1张图片').locator(`img[src="${before[1]}"]`).waitFor();
  assert.deepEqual(await sources(), before.reverse());
}

/** The text that is edited stands in a page of its own. */
const editedText = () => app.page.frameLocator('iframe').locator('[contenteditable]');

it('a merchant writes goods with pictures, two levels of specs and formatted details, which then are under review', async () => {
  await text('常规商品').click();
  await text('+ 上架商品').click();
  await text('添加商品').click();

  for (const count of [1, 2]) {
    await label('添加图片').click();
    await chooseFile(() => text('从相册中选择').click());
    await label(`第${count}张图片`).waitFor();
  }
  await changeCover();
  await label('商品名称').fill('手工桂花糕');
  await choose('商品分类', '小吃饮品');
  await choose('设置规格', '多规格');

  await text('去添加').click();
  await label('一级规格名称').fill('原味 少糖');
  await text('请输入').click();
  await label('规格名称').fill('四块装');
  await text('+添加二级规格').click();
  await text('请输入').click();
  await label('规格名称', -1).fill('八块装');
  await text('批量修改').click();
  await label('原价(元）').fill('30');
  await label('实际价格(元）').fill('25.5');
  await label('库存(个）').fill('10');
  await text('批量保存').click();
  // The single stock field is edited next, so the batch sheet must have closed and written its
  // values.
  await text('批量保存').waitFor({ state: 'detached' });
  // An empty stock is refused with a message that names both levels of the spec, while 0 below is
  // a valid stock.
  await label('八块装库存(个)').fill('');
  await text('保存').click();
  await text('原味 少糖;八块装 库存不可为空').waitFor();
  await label('八块装库存(个)').fill('0');
  await text('保存').click();
  await text('一级规格').waitFor();

  await label('预警库存(个)').fill('5');
  await label('权重').fill('50');
  await text('点击编辑商品详情').click();
  await editedText().pressSequentially('每日现做');
  await chooseFile(() => label('插入图片').click());
  await editedText().locator('img').waitFor();
  await text('保存').click();
  await text('确认创建').click();
  await text('添加商品成功').or(text('保存成功')).waitFor();

  await text(/^审核中\(\d+\)$/).click();
  await text('手工桂花糕').waitFor();
});

it('scripts in a stored text stay dead while it is edited, and a text without anything in it is none', async () => {
  // Leaves two traces if it ever runs: a message to the outer page and a title on the inner
  // document. Both are looked for below.
  const attack = 'parent.postMessage("harm", "*"); document.title = "harm"';
  const harm = `<img src="x" onerror='${attack}'><svg onload='${attack}'></svg><script>${attack}</script>`;
  await app.control('goods', { id: rejected, description: `<p>旧的详情</p>${harm}` });
  // Has to listen before the editor opens. A message that arrives becomes text on the page, which
  // the count below can find.
  await app.page.evaluate(() => window.addEventListener('message', ({ data }) => data === 'harm' && document.body.append('脚本运行了')));
  await text('常规商品').click();
  await text('+ 上架商品').click();
  await text(/^审核失败/).click();
  await button('编辑').click();
  await text('点击编辑商品详情').click();
  await editedText().getByText('旧的详情').waitFor();
  // An image is complete after a failed load too, so from then on its onerror has had its chance.
  const broken = (image: Element) => image instanceof HTMLImageElement && image.complete;
  await app.until(() => editedText().locator('img').evaluate(broken));
  await label('加粗').click();
  await button('加粗').and(app.page.locator('[aria-selected=true]')).waitFor();
  assert.equal(await editedText().evaluate(({ ownerDocument }) => ownerDocument.title), '');
  assert.equal(await text('脚本运行了').count(), 0);

  // Emptied by keys as a user would do it; whatever markup the editor keeps, the form must take
  // the text as missing.
  await editedText().press('Control+A');
  await editedText().press('Delete');
  await text('保存').click();
  await text('确认保存').click();
  await text('商品详情不可为空').waitFor();
});
