/**
 * Opening a shop. An application is under audit for a minute and then passes; one whose contact name contains "驳回"
 * is rejected at once.
 */
import { type Call, Refusal, type Routes, type UserCall } from '../call';
import { areaName } from '../data/areas';
import { type Application, localPackage, mallPackages } from '../data/entry';
import { shopCategories } from '../data/shops';
import { picture } from '../pictures/address';
import { dateText, now } from '../time';
import { alipayOrder, payByBalance, wechatOrder } from './wallet';

const auditSeconds = 60;

function auditState({ form, submittedAt }: Application) {
  if (`${form.contact_name ?? ''}${form.legal_person ?? ''}`.includes('驳回')) return 'rejected';
  return now() - submittedAt < auditSeconds ? 'pending' : 'passed';
}

const mallSteps = { pending: 3, rejected: 4, passed: 5 };
const localSteps = { pending: 4, passed: 5, rejected: 6 };

const regionNames = (form: Application['form'], fields: string[]) =>
  fields.map(field => areaName(Number.parseInt(String(form[`${field}_id`] ?? 0), 10)));

function submit(call: Call, required: Record<string, string>): Application {
  const errors = Object.fromEntries(Object.entries(required).filter(([field]) => !call.text(field)));
  const idCard = call.text('id_card', call.text('id_card_num'));
  if (idCard && !/^\d{17}[\dXx]$/.test(idCard)) errors.id_card = '输入身份证号码不合规';
  if (Object.keys(errors).length) throw new Refusal(422, errors);
  return { form: call.params, submittedAt: now() };
}

function mallMain({ user }: UserCall) {
  const { type, paid, application, passwordSeen } = user.entry.zy;
  const state = application && auditState(application);
  const step = state ? mallSteps[state] : paid ? 2 : 1;
  const [province_name, city_name, district_name] = application ? regionNames(application.form, ['province', 'city', 'district']) : [];
  const line = (status: number, title: string, at: number, fail_msg = '') => {
    const [date, time] = dateText(at).split(' ');
    return { status, title, date, time, fail_msg };
  };
  return {
    type,
    step,
    admin_account: state === 'passed' ? { url: '{origin}/partner/back-office', account: user.mobile, pwd: 'a123456' } : {},
    examine_step: application
      ? [
          ...(state === 'rejected' ? [line(2, '审核驳回', application.submittedAt, '证件照片不清晰，请重新上传')] : []),
          ...(state === 'passed' ? [line(1, '审核通过', application.submittedAt + auditSeconds)] : []),
          line(3, '提交审核', application.submittedAt),
        ]
      : [],
    data:
      state === 'passed'
        ? {
            name: `${user.nickname}的小店`,
            logo: picture.logo(2),
            shop_id: 601,
            create_date: '2024-03-01',
            wallet_money: '0.00',
            can_cash_money: '0.00',
            today_income_money: '0.00',
            today_order_count: 0,
            today_uv: 12,
          }
        : {},
    info: { ...application?.form, province_name, city_name, district_name, is_see_examine_result: passwordSeen },
  };
}

/** The first call places the order, the second one pays it. */
function mallPlace(call: UserCall) {
  const { user } = call;
  const chosen = mallPackages.find(item => item.goods_id === call.number('goods_id'));
  if (!chosen || chosen.type !== call.number('type')) throw new Refusal(422, '入驻套餐不存在');
  const method = call.text('method');
  const price = Number(chosen.price);
  const deduction = method === '4' ? call.number('deduction_amount') / 100 : 0;
  const paid = method === '4' ? call.number('amount') / 100 + deduction : call.number('amount');
  if (Math.abs(paid - price) > 0.001) throw new Refusal(422, '支付金额不正确');
  const { zy } = user.entry;
  if (!call.text('order_id')) {
    zy.orderId = 9301;
    return { order_id: zy.orderId, order_sn_id: zy.orderId };
  }
  if (method === '1') payByBalance(user, price, call.text('password'), '商家入驻');
  if (method === '4' && deduction > 0) payByBalance(user, deduction, call.text('password'), '商家入驻');
  zy.paid = true;
  zy.type = chosen.type;
  if (method === '1') return true;
  return call.text('pay_type') === '2' ? wechatOrder() : alipayOrder(chosen.title, price - deduction);
}

const openOrder = ({ orderId, paid }: { orderId: number; paid: boolean }) => ({ order: orderId && !paid ? 1 : 0 });

const idCardFields = {
  province_id: '请选择所在地区',
  detail_address: '请输入详细地址',
  id_card: '请输入身份证号码',
  contact_name: '请输入姓名',
};

function localInfo({ user }: UserCall) {
  const { paid, orderId, application } = user.entry.oto;
  const step = application ? localSteps[auditState(application)] : paid ? 3 : orderId ? 2 : 1;
  if (!application) return { info: null, step, admin_account: {}, address: '' };
  const { form } = application;
  const category = (id: unknown) =>
    [...shopCategories, ...shopCategories.flatMap(item => item.children)].find(item => item.id === Number(id))?.title ?? '';
  return {
    info: {
      ...form,
      id: 602,
      parent_cate_name: category(form.parent_category_id),
      cate_name: category(form.category_id),
      certificate_type: Number(form.certificate_type),
    },
    step,
    admin_account: step === 5 ? { url: '{origin}/partner/back-office', account: user.mobile, pwd: 'a123456' } : {},
    address: regionNames(form, ['province', 'city', 'district', 'street']).filter(Boolean).join('-'),
  };
}

export const entryRoutes: Routes = {
  open: {
    'GET /o2o/apply-package/index': () => localPackage,
    'GET /o2o/shop/agreement': () => ({ data: '<p>本地商家入驻协议</p>' }),
    'GET /o2o/shop/category': call => {
      const children = shopCategories.find(item => item.id === call.number('parent_id'))?.children;
      const list = children ?? shopCategories.map(({ id, title }) => ({ id, title }));
      return { data: call.page(list, 10), page: { count: list.length } };
    },
    'POST /o2o/shop/index': () => ({ status: 1 }),
  },
  signedIn: {
    'POST /maker/shop/main': mallMain,
    'POST /maker/enter/index': call => mallPackages.find(item => item.type === call.number('type')) ?? {},
    'POST /maker/enter/pay': call => {
      const chosen = mallPackages.find(item => item.goods_id === call.number('goods_id'));
      if (!chosen) throw new Refusal(422, '入驻套餐不存在');
      return { goods: chosen, balance: call.user.balance.user.toFixed(2) };
    },
    'POST /maker/enter/place': mallPlace,
    'POST /maker/enter/see-order': ({ user }) => openOrder(user.entry.zy),
    'POST /maker/shop/submit-personal': call => {
      call.user.entry.zy.application = submit(call, idCardFields);
      return null;
    },
    'POST /maker/shop/submit-enterprice': call => {
      call.user.entry.zy.application = submit(call, {
        company_name: '请输入企业名称',
        credit_code: '请输入统一社会信用代码',
        ...idCardFields,
      });
      return null;
    },
    'POST /maker/shop/see-examine-result': ({ user }) => {
      user.entry.zy.passwordSeen = 1;
      return null;
    },
    'POST /maker/upload/image': call => call.upload('image'),

    'GET /o2o/apply-order/pay-method': ({ user }) => ({ balance: { user_balance: user.balance.user } }),
    'POST /o2o/apply-order/see-order': ({ user }) => openOrder(user.entry.oto),
    'POST /o2o/apply-order/create': call => {
      const { oto } = call.user.entry;
      oto.orderId = 9401;
      oto.paid = call.text('pay_method') === '0' && Number(localPackage.real_price) === 0;
      oto.payMethod = call.text('pay_method');
      return { id: oto.orderId };
    },
    'POST /o2o/apply-order/pay': call => {
      const { oto } = call.user.entry;
      if (call.number('id') !== oto.orderId || !oto.orderId) throw new Refusal(404, '订单不存在');
      const price = Number(localPackage.real_price);
      if (oto.payMethod === '3') payByBalance(call.user, price, call.text('password'), '商家入驻');
      oto.paid = true;
      if (oto.payMethod === '1') return alipayOrder(localPackage.title, price);
      return oto.payMethod === '2' ? wechatOrder() : true;
    },
    'GET /o2o/shop/apply-info': localInfo,
    'GET /o2o/shop/audit-log': ({ user }) => {
      const { application } = user.entry.oto;
      if (!application) return { page: { shop_shield_status: 0 }, data: [] };
      const pending = { audit_status: '0', created_at: application.submittedAt, audit_info: '' };
      const rejected = { audit_status: '2', created_at: application.submittedAt, audit_info: '证件照片不清晰，请重新上传' };
      return { page: { shop_shield_status: 0 }, data: auditState(application) === 'rejected' ? [rejected, pending] : [pending] };
    },
    'POST /o2o/shop/add': call => {
      call.user.entry.oto.application = submit(call, {
        name: '请输入店铺名称',
        legal_person: '请输入姓名',
        province_id: '请选择所在地区',
        address: '请输入详细地址',
      });
      return null;
    },
    'GET /o2o/shop/is-shop': ({ user }) => Boolean(user.entry.oto.application && auditState(user.entry.oto.application) === 'passed'),
    'GET /o2o/shop/shop-center': ({ user }) => ({
      logo: picture.logo(1),
      shop_name: String(user.entry.oto.application?.form.name ?? '湘味小馆'),
      pass_time: now() - 86400,
      today_sales_amount: '326.00',
      today_order_num: 8,
      prepare_income_amount: '1260.50',
      balance_amount: '880.00',
      mini_qrcode: picture.code(1),
    }),
  },
};
