/*
 * Advances a shop application by one step, using the same stores and services with fixed sample
 * answers. takeEntryStep selects the subject, loads the current step, runs the matching entry of
 * the steps table and loads the step again to report the change. Repeated calls walk through the
 * application, since the position comes from enterModal and not from a counter here.
 */
import { Toast } from '~/feedback/Toast';
import { otoEnterApi } from '~/services/enterApi';
import { enterFormStore } from '~/stores/enterFormStore';
import { type EnterSubject, enterModal } from '~/stores/enterModal';

const alipay = 1;
/**
 * Written by step 1 of oto and read by step 2, which therefore relies on step 1 having run since
 * the module was loaded.
 */
let localOrder: number | string | undefined;

/**
 * Fills in the fields that both subjects need. It must run before a submit, because the submitting
 * methods are called without form values.
 */
function fillForm() {
  enterFormStore.onChange('perName', '王芳');
  enterFormStore.onChange('idCard', '430102199001011234');
  enterFormStore.onChange('detailsAdd', '五一大道1号');
  enterFormStore.onChange('shopName', '湘味小馆');
  enterFormStore.addressChange('湖南省-长沙市-芙蓉区', '430000-430100-430102', '1-2-3');
}

/** What an applicant does at each step before the audit. */
const steps: Record<EnterSubject, Record<number, () => Promise<unknown>>> = {
  zy: {
    // Does nothing when no goods are offered. The first pay call has no order; if its answer is
    // not a string, it carries an order_id, and the same pay function is called again for that
    // order.
    async 1() {
      const [first] = enterModal.enterinfo;
      if (!first) return;
      enterModal.orderChange(await enterModal.enterPay(first.goods_id));
      const pay = enterModal.purchase();
      const placed = await pay(2, alipay);
      if (typeof placed !== 'string') await pay(2, alipay, '', placed.order_id, false);
    },
    async 2() {
      fillForm();
      enterFormStore.onChange('companyName', '湘味餐饮有限公司');
      enterFormStore.onChange('companyCode', '91430100MA4L000000');
      await (enterModal.entertype === 0 ? enterFormStore.submitCom() : enterFormStore.submitPer());
    },
  },
  oto: {
    // Orders one of each item offered, not just the first as zy does.
    async 1() {
      const goods = enterModal.enterinfo.map(({ goods_id }) => ({ id: goods_id, goods_num: 1 }));
      localOrder = (await otoEnterApi.orderCreat({ goods, pay_method: alipay })).id;
    },
    2: () => otoEnterApi.orderPay({ id: localOrder }, { needDecrypt: false }),
    async 3() {
      fillForm();
      await otoEnterApi.uploadData(enterFormStore.otoApplication());
    },
  },
};

/** Takes the test user one step further in opening a shop, without the screens. */
export async function takeEntryStep(subject: EnterSubject) {
  enterModal.subjectChange(subject);
  try {
    if (!(await enterModal.enterIndex())) return;
    await enterModal.fetchEntering();
    // Must be read before the step runs, because the second fetchEntering may change enterstep;
    // the toast then reads, for example, 1 → 2. A step without an entry in the table is skipped by
    // the optional call.
    const from = enterModal.enterstep;
    await steps[subject][from]?.();
    await enterModal.fetchEntering();
    Toast.show(`入驻步骤 ${from} → ${enterModal.enterstep}`);
  } catch (error) {
    Toast.errorHandle(error);
  }
}
