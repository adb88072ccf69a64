/*
 * Checks how goods are edited from the first load to what is sent on saving. The first tests call
 * the pure helpers directly: the preview of points, the checks of each kind and the merging of
 * dates with times. The others drive a `GoodsDraft` against a stubbed service, loading it,
 * changing it and saving it, then look at its state or at the arguments of the stubs. These stubs
 * are shared by the drafts' tests and set up again before each one, so a test may replace an
 * answer for itself.
 */
import { Toast } from '~/feedback/Toast';
import {
  type EditedGoods,
  type GoodsSpecItem,
  type MerchantGoods,
  noBasicInfo,
  type ShopBasicInfo,
  shopGoodsService,
} from '~/services/shopGoodsService';
import { shopStore } from '~/stores/shopStore';
import { EditorDraft } from '../../editorDraft';
import { faultOf } from './checks';
import { type EditorKind, hotKind, luckyKind, regularKind } from './editorKinds';
import { GoodsDraft } from './GoodsDraft';
import { withDay, withTime } from './goodsFields';
import { pointsPreview } from './pointsPreview';

/**
 * `price` is the same 99 everywhere and differs from each `sales_price`, so a preview that took
 * the wrong one would show at once.
 */
const spec = (id: number, sales_price: string): GoodsSpecItem => ({
  id,
  price: '99',
  sales_price,
  stock: 0,
  warn_stock: '',
  scale: '',
  spec_info: [],
});
/**
 * The prices run 20, 10, 15 across two groups. The lowest is neither first nor last, so a range is
 * right only if the groups are flattened and the prices sorted.
 */
const twoLevels = {
  spec_type: 2,
  spec_list: [
    { name: '红', children: [spec(11, '20'), spec(12, '10')] },
    { name: '蓝', children: [spec(13, '15')] },
  ],
};

describe('the worth of points', () => {
  const info = (exchange_to_yuan: string | number = 1) => ({
    credit: { credit_name: '积分', credit_unit: '个', exchange_need_credit: '1', exchange_to_yuan },
  });
  // Leaving out `yuan` passes undefined on, which makes `info` fall back to its default of 1. The
  // rate is 33 percent unless the fields say otherwise.
  const worth = (fields: Partial<EditedGoods>, yuan?: string | number) => {
    const { money, points } = pointsPreview({ ...regularKind.newGoods, credit_discount_rate: '33', ...fields }, info(yuan));
    return [money, points];
  };

  // With 12.5 at 33 percent the product is 412.5 hundredths. In whole numbers both results round
  // to 4. With decimals the money is cut to 412, or 4.12, and the points are rounded to 413, or
  // 4.13. The prices 10 and 10.00 are compared as numbers, so they give one value and no range.
  test.each<[string, Partial<EditedGoods>, string[]]>([
    ['whole numbers', { sales_price: '12.5' }, ['4', '4']],
    ['money is cut, points are rounded', { sales_price: '12.5', discount_int: 0 }, ['4.12', '4.13']],
    ['exact decimals', { sales_price: '22', credit_discount_rate: '3', discount_int: 0 }, ['0.66', '0.66']],
    ['from the lowest to the highest spec', { ...twoLevels, credit_discount_rate: '10' }, ['1~2', '1~2']],
    ['specs at one price', { spec_type: 1, spec_list: [spec(1, '10'), spec(2, '10.00')], credit_discount_rate: '10' }, ['1', '1']],
    ['no specs yet', { spec_type: 1, sales_price: '10' }, ['0', '0']],
    ['nothing typed', { sales_price: '', credit_discount_rate: '' }, ['0', '0']],
  ])('%s', (_, fields, expected) => expect(worth(fields)).toEqual(expected));

  // Points that are worth 0 yuan can't be counted by division, so their number is 0 while the
  // money is still worked out.
  test('points without a worth', () => expect(worth({ sales_price: '12.5' }, 0)).toEqual(['4', '0']));
});

// Each kind starts from its new goods, and every reported fault is answered with the filling that
// belongs to it. The numbers expected below are positions in `fillings`, so they give both which
// fields a kind asks for and in what order.
test('each kind reports what is missing in its own order', () => {
  // An area is a list of exactly three ids; entries of another length are not counted as areas.
  const area = '[["430000","430100","430102"]]';
  const fillings: [string, Partial<EditedGoods>][] = [
    ['商品图片不可为空', { image_list: ['a.jpg'] }],
    ['商品名称不可为空', { title: '茶' }],
    ['请选择商品分类', { category_id: 3 }],
    ['原价不可为空', { price: '9' }],
    ['实际价格不可为空', { sales_price: '8' }],
    ['库存不可为空', { stock: 0 }],
    ['重量不可为空', { scale: '1' }],
    ['权重不可为空', { weight: '1' }],
    ['预警库存不能为空', { warn_stock: 0 }],
    ['商品详情不可为空', { description: '<p>茶</p>' }],
    ['成团总人数不可为空', { lucky_group_num_total: '10' }],
    ['幸运用户人数不可为空', { lucky_buy_num: '20' }],
    ['请选择商品售卖区域', { publish_area: area }],
    ['请填写正确的有效期说明开始日期和开始时间', { publish_activated_at: 9 }],
    ['请填写正确的有效期说明结束日期和结束时间', { publish_expired_at: 8 }],
    ['请填写正确的售卖开始日期和开始时间', { publish_start_at: 9 }],
    ['请填写正确的售卖结束日期和结束时间', { publish_end_at: 8 }],
    ['请填写正确的活动开始日期和开始时间', { publish_start_at: 9 }],
    ['请填写正确的活动结束日期和结束时间', { publish_end_at: 8 }],
    ['活动规则不可为空', { lucky_rule: '<p>规则</p>' }],
  ];
  /** Fills in whatever is asked for, until the goods can be saved. */
  const faultsOf = ({ newGoods, checks }: EditorKind, fields: Partial<EditedGoods>) => {
    const faults: string[] = [];
    let goods = { ...newGoods, ...fields };
    // The limit of 30 ends the loop if a filling doesn't cure its fault or a message has none,
    // since the goods would then stay the same and report it forever.
    for (let fault = faultOf(goods, checks); fault && faults.length < 30; fault = faultOf(goods, checks)) {
      faults.push(fault);
      goods = { ...goods, ...fillings.find(([text]) => text === fault)?.[1] };
    }
    // A message that isn't in `fillings` becomes -1, which makes the comparison fail instead of
    // passing unnoticed.
    return faults.map(fault => fillings.findIndex(([text]) => text === fault));
  };
  // The weight is emptied here because new regular goods begin with 0.00, which already counts as
  // filled in.
  expect(faultsOf(regularKind, { type: 2, scale: '' })).toEqual([0, 1, 2, 3, 4, 5, 6, 7, 8, 9]);
  // Goods of a timed sale are asked for neither a category (2) nor a weight (6), and the warning
  // stock (8) comes before the ranking weight (7).
  expect(faultsOf(hotKind, { type: 1 })).toEqual([0, 1, 3, 4, 5, 8, 7, 13, 14, 15, 16, 9]);
  expect(faultsOf(luckyKind, { type: 1 })).toEqual([0, 1, 3, 4, 5, 8, 7, 9, 10, 11, 12, 13, 14, 17, 18, 19]);
  // Text that can't be parsed counts as no area, so 12 is still reported. Type 2 skips the period
  // of validity, 13 and 14, which type 1 is asked for above.
  expect(faultsOf(luckyKind, { type: 2, publish_area: '{broken' })).toEqual([0, 1, 3, 4, 5, 8, 7, 9, 10, 11, 12, 17, 18, 19]);
  // With specs, the goods' own price and stock aren't asked for; the empty spec list is reported
  // instead.
  const withSpecs = { ...regularKind.newGoods, image_list: ['a'], title: 'b', category_id: 1, spec_type: 1 };
  expect(faultOf(withSpecs, regularKind.checks)).toBe('请先添加规格信息');
});

// Days and times are in local time, with months counted from 0, so 4 is May. The 9 seconds of the
// picked time are dropped. A stored moment may be text, a number or blank; with none held, a new
// day starts at midnight and a new time falls on today.
test('a new day keeps the time of day, a new time keeps the day', () => {
  const at = (...parts: [number, number, number, number, number]) => new Date(...parts).getTime() / 1000;
  const picked = new Date(2027, 4, 6, 7, 8, 9);
  const held = String(at(2027, 0, 2, 3, 4));
  expect([withDay(held, picked), withDay('', picked)]).toEqual([at(2027, 4, 6, 3, 4), at(2027, 4, 6, 0, 0)]);
  const today = new Date();
  expect([withTime(held, picked), withTime(0, picked)]).toEqual([
    at(2027, 0, 2, 7, 8),
    at(today.getFullYear(), today.getMonth(), today.getDate(), 7, 8),
  ]);
});

describe('a draft', () => {
  // These stored goods have type 1 and three specs in two groups. Their rate of 9 differs from the
  // default of 5 given below, so a test can tell a stored rate from a default one.
  const regular = {
    ...regularKind.newGoods,
    ...twoLevels,
    id: 7,
    title: '茶',
    category_id: 3,
    commission_rate: '9',
    publish_area: '[["1","2","3"]]',
  } as MerchantGoods;
  const screen = { isOnTop: () => true, close: jest.fn() };
  const config: ShopBasicInfo = { ...noBasicInfo, credit_range: { credit_deduct_rate_min: '2', credit_deduct_rate_max: '50' } };
  // These two stubs are made once. Clearing the mocks before each test removes their recorded
  // calls but keeps their answers, so they go on resolving to true.
  const add = jest.spyOn(shopGoodsService, 'goodsAdd').mockResolvedValue(true);
  const update = jest.spyOn(shopGoodsService, 'goodsUpdate').mockResolvedValue(true);
  const readConfig = jest.spyOn(shopGoodsService, 'getCommonConfig');

  // Tests replace some of these answers with lasting ones, such as the goods in a promotion, so
  // every answer is given anew here to keep one test from affecting the next.
  beforeEach(() => {
    jest.clearAllMocks();
    jest.spyOn(Toast, 'errorHandle').mockImplementation();
    shopStore.changeUserRight({ id: 801 });
    readConfig.mockResolvedValue(config);
    jest.spyOn(shopGoodsService, 'getSettingDefault').mockResolvedValue({ commission_rate: '5' });
    jest.spyOn(shopGoodsService, 'getAvailableList').mockResolvedValue([]);
    jest.spyOn(shopGoodsService, 'getConfigIntegral').mockResolvedValue({ app_config_credit: { rebate_mode: '1' } });
    jest.spyOn(shopGoodsService, 'goodsCategoryList').mockResolvedValue({ list: [] });
    jest.spyOn(shopGoodsService, 'getGoodsDetail').mockResolvedValue(regular);
  });

  // The settings fail once and then load. The rate typed between the two loads has to survive the
  // second, which would otherwise put in the default of 5. The untouched discount rate gets the
  // lowest one allowed, 2.
  test('new goods begin with the usual rates, also after a failed start', async () => {
    readConfig.mockRejectedValueOnce({ message: 'offline' });
    const draft = new GoodsDraft(regularKind, { isAddGoods: true }, screen);
    await draft.load();
    expect(draft.state).toBe('failed');
    draft.change({ commission_rate: '12' });
    await draft.load();
    expect(draft.state).toBe('ready');
    expect(draft.goods).toMatchObject({ commission_rate: '12', credit_discount_rate: '2' });
  });

  // A failure is remembered in `missing`, which is what makes the form offer another try. A
  // successful answer has to empty it and fill the list.
  test('categories that failed to load are asked for again', async () => {
    const answer = jest.spyOn(shopGoodsService, 'goodsCategoryList').mockRejectedValueOnce({ message: 'offline' });
    const draft = new GoodsDraft(regularKind, {}, screen);
    await draft.loadCategories();
    expect(draft.missing).toEqual(['categories']);
    const list = [{ id: 3, title: '茶', weight: 1, is_enable: 1 }];
    answer.mockResolvedValueOnce({ list });
    await draft.loadCategories();
    expect([draft.missing, draft.categories]).toEqual([[], list]);
  });

  // A draft of new lucky goods is stored first under the same key that lucky goods use, and must
  // still be there after the copy is loaded, changed and saved.
  test('a copy with one spec becomes lucky goods, and leaves the draft of new ones alone', async () => {
    const kept = new EditorDraft<EditedGoods>('lucky_goods_detail');
    await kept.save({ ...luckyKind.newGoods, title: '半成品' });
    const chosen = [{ name: '红', children: [spec(12, '10')] }];
    // The single chosen spec comes in with the parameters and takes the place of the three that
    // the stored goods have.
    const draft = new GoodsDraft(luckyKind, { isClone: true, goods_id: 7, spec_list: chosen }, screen);
    await draft.load();
    expect(draft.goods).toMatchObject({ title: '茶', commission_rate: '9', publish_area: '[]', lucky_rule: '' });
    // Without a claim after the sale, goods of type 1 get the text about expiring unused, which is
    // looked for below.
    draft.change({ lucky_after_sale: 2 });
    await draft.save();
    expect(add.mock.calls[0]?.[0]).toMatchObject({
      id: 7,
      category_id: 3,
      source_type: 2,
      lucky_source: 1,
      spec_list: [{ ...spec(12, '10'), id: 0 }],
      return_info: expect.stringContaining('过期未使用将自动失效'),
    });
    expect(await kept.load()).toMatchObject({ title: '半成品' });
  });

  // A field the editor doesn't know has to come back untouched. The two groups are flattened in
  // order into 11, 12, 13. Regular goods keep these ids, while the other kinds send each spec with
  // id 0.
  test('goods that are changed are sent back whole, their specs in one list', async () => {
    const stored = { ...regular, unknown: 'x' };
    jest.spyOn(shopGoodsService, 'getGoodsDetail').mockResolvedValue(stored);
    const sent = async (kind: EditorKind) => {
      const draft = new GoodsDraft(kind, { goods_id: 7, isEdit: true }, screen);
      await draft.load();
      await draft.save();
      return update.mock.lastCall?.[0];
    };
    const all = [spec(11, '20'), spec(12, '10'), spec(13, '15')];
    expect(await sent(regularKind)).toEqual({ ...stored, spec_list: all });
    const anew = all.map(entry => ({ ...entry, id: 0 }));
    expect(await sent(hotKind)).toEqual({ ...stored, source_type: 1, spec_list: anew });
    expect(await sent(luckyKind)).toMatchObject({ source_type: 2, ucky_source: 2, spec_list: anew });
  });

  // The same goods are opened twice: editing them is refused, while a copy of them can be changed.
  test('goods in a promotion can only be changed as a copy', async () => {
    jest.spyOn(shopGoodsService, 'getGoodsDetail').mockResolvedValue({ ...regular, is_promotion: true });
    const isEditable = async (params: object) => {
      const draft = new GoodsDraft(hotKind, { goods_id: 7, ...params }, screen);
      await draft.load();
      return draft.isEditable;
    };
    expect([await isEditable({ isEdit: true }), await isEditable({ isClone: true })]).toEqual([false, true]);
  });
});
