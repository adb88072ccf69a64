/*
 * Finds the first fault of an entry form and returns the message for it. Each form has a list of
 * pairs, a test that is true on a fault and its text, and `formFault` picks the list by kind. The
 * order of a list therefore decides which of several faults is told first.
 */
import type { EnterFormStore } from '~/stores/enterFormStore';
import { checkIdCard } from '~/utils/checkIdCard';
import { type FormKind, isPersonal } from './formRows';

type Check = readonly [fails: (form: EnterFormStore, kind: FormKind) => boolean, message: string];

/**
 * The `+` asks for at least one character, so an empty text fails just like 'ABC公司' does.
 */
const isChinese = (text: string) => /^[\u4E00-\u9FA5]+$/.test(text);
const noName = ({ perName }: EnterFormStore) => !isChinese(perName.value) || perName.value.length < 2 || perName.value.length > 4;
const noIdPhotos = ({ idCardz, idCardf }: EnterFormStore) => !idCardz || !idCardf;
const noLicence: Check = [form => !form.licenseImg, '上传企业营业执照'];
const badIdCard: Check = [form => !checkIdCard(form.idCard.value), '输入身份证号码不合规'];
const noLegalIdPhotos: Check = [noIdPhotos, '请上传法人身份证正反面'];
const noPlace: Check[] = [
  [form => !form.detailsAdd.value, '请输入商铺详细地址'],
  [form => !form.address.label, '请选择地址'],
];

const enterprise: Check[] = [
  [form => !isChinese(form.companyName.value), '请输入合法的公司名称'],
  [({ companyCode }) => companyCode.value.length < 15 || companyCode.value.length > 18, '信用代码错误'],
  noLicence,
  [noName, '请输入合法法人姓名'],
  badIdCard,
  noLegalIdPhotos,
  ...noPlace,
];

const personal: Check[] = [[noName, '请输入本人真实姓名'], badIdCard, [noIdPhotos, '请上传本人二代身份证正反面'], ...noPlace];

/**
 * `certificateType` comes from the form, but `hasSubCategories` from the kind: the form alone
 * can't tell whether a sub-category has to be chosen.
 */
const local: Check[] = [
  noLicence,
  noLegalIdPhotos,
  [form => form.certificateType === 1 && !form.hold_book, '请上传法人授权书照片'],
  [form => !form.storeCategory.label, '请选择类别'],
  [(form, { hasSubCategories }) => hasSubCategories && !form.storeCategory_2.label, '请选择子类别'],
  [form => !form.shopName.value, '请填写店铺名称'],
  [form => !form.address.label, '请输入商铺地区'],
  [form => !form.localDetails.label, '请根据地图选择店铺地址'],
  [form => !form.detailsAdd.value, '填写详细地址'],
];

/** What the applicant reads about the first fault of the form, if it has any. */
export function formFault(form: EnterFormStore, kind: FormKind) {
  const checks = kind.subject === 'oto' ? local : isPersonal(kind) ? personal : enterprise;
  // Without a fault `find` gives undefined, and `?.` passes that on as the result.
  return checks.find(([fails]) => fails(form, kind))?.[1];
}
