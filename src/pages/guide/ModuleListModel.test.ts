/*
 * Checks which refusals of the configuration count as an unknown block. The real model runs
 * against a fake server that answers with an error code.
 */
import { SubCategoryType } from '~/config/constants';
import { fakeServer } from '~/http/fakeServer';
import { ModuleListModel } from './ModuleListModel';

const { GoodModule, HeadSideslip } = SubCategoryType;

// Code and list kind must both match: 4003 on a slide tab, or 500 on a goods module, is an
// ordinary failure.
test.each([
  [4003, GoodModule, true],
  [4003, HeadSideslip, false],
  [500, GoodModule, false],
])('a configuration refused with %j on list kind %d', async (code, type, isMissing) => {
  fakeServer(() => ({ body: { code, message: '暂无' } }));
  const store = new ModuleListModel({ type, modId: 17 });
  await store.reloadData();
  // The `failed` state shows that `prepare` passes the error on after hiding the categories.
  expect(store).toMatchObject({ isMissing, config: { isShowCategory: false }, pages: { state: 'failed' } });
});
