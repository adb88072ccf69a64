/*
 * Checks the onboarding store against a faked API: what is paid for which package, which packages
 * are held, and where the applicant stands. Most cases obtain a store through shopOffering, which
 * loads mall packages, then change subject, kind or order and look at the request sent or the
 * state left behind. The sign-up form is the real shared one, so loading an application really
 * fills it.
 */
import { makerEnterApi, otoEnterApi } from '~/services/enterApi';
import { enterFormStore } from './enterFormStore';
import { EnterModal } from './enterModal';

jest.mock('~/feedback/Toast', () => ({ Toast: { errorHandle: jest.fn() } }));
// Jest lifts these mocks above the imports, so the stores already receive the fakes when they
// load. Only the calls listed here exist.
jest.mock('~/services/enterApi', () => ({
  makerEnterApi: { enterIndex: jest.fn(), enterPay: jest.fn(), payPlace: jest.fn(), fetchMain: jest.fn() },
  otoEnterApi: { fetchOtoData: jest.fn(), fetchAgreement: jest.fn(), appleInfo: jest.fn(), auditData: jest.fn() },
}));
/**
 * The cast changes nothing at run time; it only lets the tests reach the mock methods with types.
 */
const maker = makerEnterApi as jest.Mocked<typeof makerEnterApi>;
const oto = otoEnterApi as jest.Mocked<typeof otoEnterApi>;

const details = { origin_price: 0, images: '', content: '', description: '', synopsis: '', agreement: '' };
/**
 * The kind is one above the store's `entertype`: type 1 belongs to 0 and type 2 to 1.
 */
const enterprise = { type: 1, goods_id: 11, price: 1000, ...details };
const personal = { type: 2, goods_id: 22, price: 500, ...details };

/** Offers the given packages, as the server answers for each kind. */
async function shopOffering(...offered: (typeof enterprise)[]) {
  const store = new EnterModal();
  store.subjectChange('zy');
  // A kind that is not on offer is answered with an empty object, which the store filters out for
  // having no type.
  maker.enterIndex.mockImplementation(async ({ type } = {}) => offered.find(entry => entry.type === type) ?? {});
  await store.enterIndex();
  return store;
}

// Forgets the recorded calls but keeps the implementations, so a test has to set the answers it
// depends on.
beforeEach(() => jest.clearAllMocks());

describe('payment of a self-run shop', () => {
  // Columns are method, pay type, price, balance and the expected part of the request. Only method
  // 4 converts to fen: price 1000 and balance 300 become 100000 and 30000, leaving 70000 to pay.
  // With 19.9 and 5.3 it is 1990 - 530 = 1460. A balance of 20 against 9.95 is capped at 995, so
  // the rest is 0. The password goes along only with methods 1 and 4.
  it.each([
    ['balance', 1, '', 1000, 300, { amount: 1000, deduction_amount: 0, password: '123456' }],
    ['Alipay', 2, 1, 1000, 300, { amount: 1000, deduction_amount: 0, password: '' }],
    ['WeChat Pay, price as received', 3, 2, '19.90', 300, { amount: '19.90', deduction_amount: 0, password: '' }],
    ['the balance first', 4, 1, 1000, 300, { amount: 70000, deduction_amount: 30000, password: '123456' }],
    ['the balance first, in whole fen', 4, 1, 19.9, '5.3', { amount: 1460, deduction_amount: 530, password: '123456' }],
    ['a balance above the price', 4, 2, '9.95', 20, { amount: 0, deduction_amount: 995, password: '123456' }],
  ])('by %s', async (_, method, payType, price, balance, sent) => {
    const store = await shopOffering(enterprise, personal);
    store.orderChange({ goods: { price }, balance });
    // Package and order are captured here, before the next two lines replace them. If they were
    // read at payment time, the goods would be gone and the price 0.
    const pay = store.purchase();
    store.subjectChange('oto'); // opened above the cashier
    store.orderChange({});
    await pay(method, payType, '123456', 7, false);
    expect(maker.payPlace).toHaveBeenCalledWith(
      { goods_id: 11, type: 1, method, pay_type: payType, order_id: 7, ...sent },
      { needDecrypt: false },
    );
  });

  // Columns are the packages on offer, the kind set beforehand, the goods bought and the expected
  // request. In the first row the personal package sits at index 0 although its kind is 1, so
  // looking it up by position alone would miss it.
  it.each([
    ['the only package, a personal one', [personal], 0, 22, { goods_id: 22, type: 2 }],
    ['the first package though the last application was personal', [enterprise, personal], 1, 11, { goods_id: 11, type: 1 }],
    ['the second package', [enterprise, personal], 0, 22, { goods_id: 22, type: 2 }],
  ])('is for the package that was bought: %s', async (_, offered, entertype, bought, sent) => {
    const store = await shopOffering(...offered);
    store.typeChange(entertype);
    await store.enterPay(bought);
    // enterPay has moved the kind to that of the bought goods, which payFree then relies on.
    expect(store.entertype).toBe(sent.type - 1);
    await store.payFree();
    expect(maker.payPlace).toHaveBeenCalledWith(expect.objectContaining({ ...sent, method: 2, amount: 0, pay_type: 1 }));
  });
});

describe('the packages', () => {
  it('of another subject are gone at once, and a failure says so', async () => {
    const store = await shopOffering(enterprise);
    store.subjectChange('oto');
    expect(store.enterinfo).toEqual([]);
    // The first of the two local-life requests fails, so the agreement is never asked for.
    // enterIndex must turn the rejection into false.
    oto.fetchOtoData.mockRejectedValue({ message: '服务器异常' });
    await expect(store.enterIndex()).resolves.toBe(false);
    expect(store.isLodading).toBe(false);
  });

  it('are asked for again by the entry that lay below another one', async () => {
    const store = await shopOffering(enterprise, personal);
    // An answer without a type leaves the resumed kind 1 untouched.
    maker.fetchMain.mockResolvedValue({} as never);
    store.subjectChange('oto');
    store.resume('zy', 1);
    // resume does not hand out its promises; a timer fires only after the pending promise steps of
    // the mocks have run.
    await new Promise(resolve => setTimeout(resolve));
    expect(store.chosenPackage).toBe(personal);
  });

  it('of the subject before are dropped when they arrive late', async () => {
    const store = new EnterModal();
    store.subjectChange('zy');
    maker.enterIndex.mockResolvedValue(enterprise);
    // Deliberately not awaited, so the subject changes while the answers are under way. The load
    // is still the latest one, which is why it also has to reset the loading flag.
    const late = store.enterIndex();
    store.subjectChange('oto');
    await expect(late).resolves.toBe(false);
    expect(store.enterinfo).toEqual([]);
    expect(store.isLodading).toBe(false);
  });
});

describe('where the applicant stands', () => {
  it('tells the applied kind of a self-run shop', async () => {
    const store = await shopOffering(enterprise, personal);
    const entry = { step: 4, admin_account: {}, examine_step: [], data: {} };
    // The first answer sets the kind to 2 - 1 = 1; the second has no type and must not reset it.
    // Neither carries a seen mark, so that falls back to 0.
    maker.fetchMain.mockResolvedValueOnce({ ...entry, type: 2, info: null }).mockResolvedValueOnce(entry);
    await store.fetchEntering();
    await store.fetchEntering();
    expect(store).toMatchObject({ entertype: 1, enterstep: 4, isSeepsw: 0 });
  });

  it('comes with the audit log and the form of a local-life shop', async () => {
    const store = new EnterModal();
    // Built from local date parts (month 2 is March) and turned into seconds, so the expected
    // texts hold in any time zone.
    const submitted = new Date(2021, 2, 5, 9, 8, 7).getTime() / 1000;
    oto.appleInfo.mockResolvedValue({
      info: { id: 5, name: '茶馆', pass_time: '2021-03-06 10:00:00', province_id: 430000, city_id: 430100, district_id: 430104 },
      step: 6,
      admin_account: { url: 'https://shop.example' },
      address: '湖南省-长沙市-岳麓区',
    });
    oto.auditData.mockResolvedValue({
      page: { shop_shield_status: 1 },
      data: [
        { audit_status: '0', created_at: submitted, audit_info: '' },
        { audit_status: '1', created_at: submitted, audit_info: '照片不清晰' },
      ],
    });
    await store.fetchEntering();

    const when = { date: '2021-03-05', time: '09:08:07' };
    // Status '0' becomes 3, waiting; the other entry becomes 2, rejected, with its reason.
    expect(store.examineinfo).toEqual([
      { status: 3, title: '待审核', fail_msg: '', ...when },
      { status: 2, title: '审核驳回', fail_msg: '照片不清晰', ...when },
    ]);
    expect(store).toMatchObject({ enterstep: 6, shop_shield_status: 1 });
    expect(store.shopData).toMatchObject({ id: 5, pass_time: '2021-03-06', url: 'https://shop.example' });
    // The address in the answer has three parts; the form adds a fourth that stands for no street.
    expect(enterFormStore.address.label).toBe('湖南省-长沙市-岳麓区-暂无街道');
  });

  it('is known for a first-time applicant without an application', async () => {
    const store = new EnterModal();
    oto.appleInfo.mockResolvedValue({ info: null, step: 1, admin_account: {} });
    await store.fetchEntering();
    expect(store.enterstep).toBe(1);
    // Without an application there is no shop id to ask the log for. The check depends on the
    // calls of the previous test having been cleared.
    expect(oto.auditData).not.toHaveBeenCalled();
  });
});
