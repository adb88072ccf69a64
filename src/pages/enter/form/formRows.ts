/*
 * Describes the entry forms as data: lists of rows for titles, texts, photos and choices, in the
 * order in which they are filled in. `formRows` picks the list by kind. The personal and
 * enterprise lists are constants handed out again on each call, so a caller must not change them;
 * the local list is built anew because two of its rows depend on the kind.
 */
import type { EnterTextName } from '~/stores/enterFormFields';
import type { EnterSubject } from '~/stores/enterModal';
import type { ExampleName } from './ExamplePrompt';

export type PhotoBlock = 'licenseImgArr' | 'getIndustry' | 'idCardImg' | 'get_hold_book';
export type Choice = 'certificate' | 'category' | 'subCategory' | 'region' | 'position';

/**
 * `type` tells the variants apart, so checking it gives access to the fields of that variant only.
 */
export type FormRow =
  | { type: 'title'; title: string }
  | {
      type: 'text';
      field: EnterTextName;
      placeholder: string;
      isLong?: boolean;
      /** By default the field is entered when its own state says so. */
      focus?: 'always' | 'never';
    }
  | { type: 'photos'; block: PhotoBlock; title?: string; example?: ExampleName }
  | { type: 'select'; choice: Choice; title: string; hasPin?: boolean };

export interface FormKind {
  subject: EnterSubject;
  /** 0 enterprise, else personal. */
  entertype: number;
  /** 1: a person authorised by the legal representative. */
  certificateType: number;
  /**
   * Adds the sub-category row to the local form and makes the choice compulsory in its checks.
   */
  hasSubCategories: boolean;
}

/**
 * Only 'zy' knows personal applicants: 'zy' with 1 is personal, 'oto' with 1 is not.
 */
export const isPersonal = ({ subject, entertype }: Pick<FormKind, 'subject' | 'entertype'>) => subject === 'zy' && entertype !== 0;

/**
 * The rows from here to `address` are shared objects: a change to one shows in each form that
 * lists it.
 */
const idCard: FormRow = { type: 'photos', block: 'idCardImg', example: 'idCard' };
const shopTitle: FormRow = { type: 'title', title: '商铺信息（请按照营业执照内容逐字填写）' };
const companyTitle: FormRow = { type: 'title', title: '企业信息（请按照营业执照内容逐字填写）' };
const personTitle: FormRow = { type: 'title', title: '法人代表信息' };
const licence: FormRow = { type: 'photos', block: 'licenseImgArr', title: '企业营业执照', example: 'licence' };
const region: FormRow = { type: 'select', choice: 'region', title: '请选择商铺所在的省/市/区/街道' };
const address: FormRow = { type: 'text', field: 'detailsAdd', placeholder: '请输入商铺详细地址', isLong: true };

const personalRows: FormRow[] = [
  { type: 'title', title: '个人信息' },
  { type: 'text', field: 'perName', placeholder: '请输入本人真实姓名', focus: 'always' },
  { type: 'text', field: 'idCard', placeholder: '请输入本人二代身份证号码', focus: 'never' },
  idCard,
  shopTitle,
  { type: 'select', choice: 'region', title: '选择商铺地理位置(省/市/区)', hasPin: true },
  { ...address, focus: 'never' },
];

const enterpriseRows: FormRow[] = [
  companyTitle,
  { type: 'text', field: 'companyName', placeholder: '请输入您的公司名称' },
  { type: 'text', field: 'companyCode', placeholder: '请输入信用代码' },
  licence,
  personTitle,
  { type: 'text', field: 'perName', placeholder: '请输入法人授权人姓名' },
  { type: 'text', field: 'idCard', placeholder: '请输入法人授权人二代身份证号码' },
  idCard,
  shopTitle,
  region,
  address,
];

/**
 * An optional row is spread from an array of one or none, so no `false` gets into the list. With
 * neither the list has 12 rows, with both 14. `as const` keeps `type` a literal, which the union
 * needs.
 */
const localRows = ({ certificateType, hasSubCategories }: FormKind): FormRow[] => [
  companyTitle,
  licence,
  { type: 'photos', block: 'getIndustry', title: '相关行业许可证', example: 'permit' },
  personTitle,
  { type: 'select', choice: 'certificate', title: '证件信息类型选择' },
  idCard,
  ...(certificateType === 1 ? [{ type: 'photos', block: 'get_hold_book', title: '法人授权授权书照片' } as const] : []),
  shopTitle,
  { type: 'select', choice: 'category', title: '请选择商铺所属分类' },
  ...(hasSubCategories ? [{ type: 'select', choice: 'subCategory', title: '请选择商铺所属子分类' } as const] : []),
  { type: 'text', field: 'shopName', placeholder: '请输入商铺名称' },
  region,
  { type: 'select', choice: 'position', title: '点击进入地图选择商铺位置', hasPin: true },
  address,
];

/** What the applicant fills in, from top to bottom. */
export function formRows(kind: FormKind): FormRow[] {
  // This has to come first: `isPersonal` is false for 'oto', so the next line would give the
  // enterprise rows.
  if (kind.subject === 'oto') return localRows(kind);
  return isPersonal(kind) ? personalRows : enterpriseRows;
}
