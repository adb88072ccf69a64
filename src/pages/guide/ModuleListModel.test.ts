import { SubCategoryType } from '~/config/constants';
import { fakeServer } from '~/http/fakeServer';
import { ModuleListModel } from './ModuleListModel';

const { GoodModule, HeadSideslip } = SubCategoryType;

test.each([
  [4003, GoodModule, true, { loading: true }],
  [4003, HeadSideslip, false, { isEmpty: true }],
  [500, GoodModule, false, { isError: true }],
  ['500', GoodModule, false, { isError: true }],
])('a configuration refused with %j on list kind %d', async (code, type, isMissing, state) => {
  fakeServer(() => ({ body: { code, message: '暂无' } }));
  const store = new ModuleListModel({ type, modId: 17 });
  const onMissing = jest.fn();
  const onLoaded = jest.fn();
  await store.initLoad(onLoaded, onMissing);
  expect(onMissing).toHaveBeenCalledTimes(isMissing ? 1 : 0);
  expect(onLoaded).not.toHaveBeenCalled();
  expect(store.loadConf).toMatchObject(state);
  expect(store.config.isShowCategory).toBe(false);
});
