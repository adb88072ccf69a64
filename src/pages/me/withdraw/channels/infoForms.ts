/*
 * Describes each kind of payout account as data that one form screen can draw, check and send. An
 * entry names the stored fields to begin with, may filter typed text and finish the values, and
 * has an add and an edit mode with their own cells and checks. On submitting, finish comes first,
 * then faultOf, then the mode's own call with the finished values. Adding a company sends its
 * request from here, while the other two kinds hand their values to the next screen by navigation.
 */
import { navigationService } from '~/core/navigationService';
import type { Screen } from '~/core/useScreen';
import { type AccountExtension, withdrawApi } from '~/services/withdrawApi';
import { checkRule, type RuleName } from '~/utils/checkRule';
import { cleanCompanyName } from '../form/FormInputCell';
import type { IdPhotos } from '../form/useIdPhotos';

export interface InfoFormParams extends Partial<IdPhotos> {
  /** Set by the route. */
  form: keyof typeof infoForms;
  pageType?: 'add' | 'edit';
}

/**
 * A field that was never filled in has no key, so reading it can give undefined despite the type.
 * That is why the readers below fall back to an empty text.
 */
export type Values = Record<string, string>;

interface Cell {
  /**
   * The key under which the text is kept in the values, and the field that filter is given.
   */
  type: string;
  /**
   * Also the React key of the cell, so it must be unique within its group; the first title of a
   * group is the key of that group.
   */
  title: string;
  placeholder?: string;
  /** Shown in place of a value, and not to be changed. */
  fixed?: string;
}

/** A field, what the user reads when it is wrong, and its rule: without one it must only be filled in. */
type Check = readonly [field: string, message: string, rule?: RuleName];

interface FormMode {
  heading?: string;
  note?: string;
  groups: Cell[][];
  /**
   * The order matters, since only the first failing check is reported.
   */
  checks: Check[];
  button: string;
  /** Of a changed account. */
  savedText?: string;
}

interface InfoForm {
  /** All cells are marked. */
  required?: boolean;
  /** The fields that a changed account begins with, by their names in the stored one. */
  stored: Record<string, keyof AccountExtension>;
  filter?: (text: string, field: string) => string;
  /** The values as they are checked and sent. */
  finish?: (values: Values, stored: Values) => Values;
  /**
   * Submit decides itself where to go next, whereas save below only sends: the form refreshes the
   * user store and closes.
   */
  add: FormMode & { submit: (values: Values, screen: Screen, params: InfoFormParams) => unknown };
  edit: FormMode & { save: (values: Values) => Promise<unknown> };
}

const companyFields = [
  'company_name',
  'bank_name',
  'salary_account',
  'receipt_company_name',
  'receipt_taxpayer_no',
  'receipt_company_mobile',
  'receipt_company_address',
  'receipt_bank_number',
  'receipt_bank_name',
] as const;
/**
 * Sends every company field, though the form shows just three. When editing, the receipt fields
 * come from the stored account and go back unchanged; when adding, they are sent as empty texts.
 */
const companyAccount = (values: Values) =>
  Object.fromEntries(companyFields.map(field => [field, values[field] ?? ''])) as Record<(typeof companyFields)[number], string>;

const companyForm = {
  heading: '基本信息',
  groups: [
    [
      { type: 'company_name', title: '企业名称', placeholder: '请输入企业名称' },
      { type: 'bank_name', title: '开户行', placeholder: '请输入开户银行及支行名称' },
      { type: 'salary_account', title: '银行账号', placeholder: '请输入银行账号' },
    ],
  ],
  checks: [
    ['company_name', '请填写企业名称'],
    ['bank_name', '请填写开户行名称'],
    ['salary_account', '请正确填写银行账号'],
  ] satisfies Check[],
};

const cardNote = '只可更换自己名下的银行卡，否则提现将会失败';
const changed = { note: cardNote, button: '确认修改', savedText: '修改成功' };

/** Pasted numbers come with spaces and hyphens. */
const filterNumbers = (text: string, field: string) => {
  // Letters stay, because an ID number may end in X; for the other numbers below only digits
  // remain.
  if (field === 'identity_num') return text.replace(/\W/g, '');
  return field === 'bank_account' || field === 'mobile' ? text.replace(/\D/g, '') : text;
};

const realName = { type: 'name', title: '真实姓名', placeholder: '请输入真实姓名' };
const bankAccount = { type: 'bank_account', title: '银行账号', placeholder: '请输入银行账号' };
const bankName = { type: 'bank_name', title: '银行名称', placeholder: '请输入银行名称' };
const cardMobile = { type: 'mobile', title: '预留手机号', placeholder: '请输入预留手机号' };
const fixed = (title: string, text: string) => ({ type: 'normal', title, fixed: text });

const personChecks: Check[] = [
  ['name', '请填写正确的真实姓名', 'RealName'],
  ['identity_num', '请填写正确的身份证号码', 'IdCard'],
  ['mobile', '请正确填写手机号', 'Mobile'],
];
/**
 * Without a rule, any text that isn't empty passes, even '1'.
 */
const accountFilled: Check = ['bank_account', '请正确填写银行账号'];
/**
 * Two checks on one field give two messages: an empty number stops at the first, and a filled but
 * wrong one gets to the second.
 */
const accountChecks: Check[] = [
  ['bank_account', '请输入银行卡号'],
  ['bank_account', '请输入正确的银行卡号', 'BankAccount'],
  ['bank_name', '请输入正确的银行名称'],
];

/** The data that each kind of payout account needs. */
export const infoForms = {
  company: {
    stored: Object.fromEntries(companyFields.map(field => [field, field])) as Record<string, keyof AccountExtension>,
    // The stored name is kept as it is, so '禾苗(A)' survives an edit of other fields, while a
    // changed '禾苗(B)' becomes '禾苗'. When adding, stored is empty and a typed name is cleaned.
    finish: (values, stored) => {
      const { company_name = '' } = values;
      return { ...values, company_name: company_name === stored.company_name ? company_name : cleanCompanyName(company_name) };
    },
    add: {
      ...companyForm,
      button: '下一步',
      submit: async (values, screen, { pageType }) => {
        if (pageType !== 'add') return;
        await withdrawApi.companyWithdraw(companyAccount(values));
        screen.replace('ResultPage', { title: '信息提交', result: true, message: '您的企业信息已提交成功' });
      },
    },
    edit: { ...companyForm, button: '提交修改', save: values => withdrawApi.editCompanyInfo(companyAccount(values)) },
  },

  qiying: {
    required: true,
    stored: { bank_account: 'salary_account' },
    filter: filterNumbers,
    add: {
      groups: [[realName, { type: 'identity_num', title: '身份证号码', placeholder: '请输入身份证号码' }, bankAccount, cardMobile]],
      checks: [accountFilled, ...personChecks],
      button: '提交签约',
      // Sends nothing yet: the values travel on to be submitted with the code. In purposeOf,
      // 'bundle' keeps the purpose of the signing itself, while 'xzsbundle' turns 'qiying' into
      // salaryHelp.
      submit: values => navigationService.goToRoute('QiYingSendCode', { ...values, type: 'bundle' }),
    },
    edit: {
      ...changed,
      groups: [[bankAccount]],
      checks: [accountFilled],
      save: ({ bank_account = '' }) => withdrawApi.qiyingEdit({ bank_account }),
    },
  },

  salaryHelp: {
    required: true,
    stored: { bank_account: 'salary_account', bank_name: 'bank_name' },
    filter: filterNumbers,
    add: {
      groups: [
        [
          realName,
          fixed('证件类型', '身份证'),
          fixed('身份认证', '已上传'),
          { type: 'identity_num', title: '证件号码', placeholder: '请输入身份证号码' },
        ],
        [fixed('提现类型', '银行卡'), bankAccount, bankName, cardMobile],
      ],
      checks: [...personChecks, ...accountChecks],
      button: '提交签约',
      // The photos were taken before this form and are not among its values, so they are passed on
      // from the params.
      submit: (values, _, { identity_front, identity_background }) =>
        navigationService.goToRoute('QiYingSendCode', { ...values, identity_front, identity_background, type: 'xzsbundle' }),
    },
    edit: {
      ...changed,
      groups: [[bankAccount, bankName]],
      checks: accountChecks,
      save: ({ bank_account = '', bank_name = '' }) => withdrawApi.xzsEdit({ bank_account, bank_name }),
    },
  },
} satisfies Record<string, InfoForm>;

/**
 * Widens the entry to InfoForm, so that optional members such as filter or finish can be read
 * whichever form it is.
 */
export const infoForm = (name: keyof typeof infoForms): InfoForm => infoForms[name];

/** What the first wrong field has to say. */
export const faultOf = (values: Values, checks: readonly Check[]) =>
  checks.find(([field, , rule]) => (rule ? !checkRule(values[field], rule) : !values[field]))?.[1];
