/*
 * Fills a real form store, runs `formFault` on it and compares the first message for the
 * enterprise, personal and local forms. `fault` enters texts through `onChange` and assigns
 * photos, places and choices straight to the store. The cases start from valid values and then
 * spoil or drop something, so a wrong message points to one check. The last test looks at the rows
 * of the form instead of its faults.
 */
import { EnterFormStore } from '~/stores/enterFormStore';
import { formFault } from './formChecks';
import { type FormKind, formRows } from './formRows';

const region = { label: '湖南省-长沙市', code: '43-4301', level: '1-2' };
const person = { idCardz: 'front', idCardf: 'back', address: region };
const enterprise: FormKind = { subject: 'zy', entertype: 0, certificateType: 0, hasSubCategories: false };
const personal = { ...enterprise, entertype: 1 };
const local: FormKind = { ...enterprise, subject: 'oto' };

const papers = { ...person, licenseImg: 'licence' };
const place = { localDetails: { label: '五一广场', longitude: 1, latitude: 2 }, storeCategory: { label: '美食', code: 1, index: 0 } };

/**
 * The company code has 15 characters, the shortest length that passes; the cases below try 14, 18
 * and 19. The ID number ends in a capital X, as the small one is refused.
 */
const good = {
  companyName: '湘味餐饮有限公司',
  companyCode: '914301000000000',
  perName: '王芳',
  idCard: '11010519491231002X',
  detailsAdd: '1号',
};

function fault(kind: FormKind, texts: object, fields: object) {
  const form = new EnterFormStore();
  for (const [name, text] of Object.entries(texts)) form.onChange(name as keyof typeof good, text);
  return formFault(Object.assign(form, fields), kind);
}

// Each case holds its name, the expected message (undefined for no fault), the kind, the texts and
// the other fields. The 'no letter' case sets `certificateType` among the fields, because that
// check reads it from the store and not from the kind.
test.each<[string, string | undefined, FormKind, object, object]>([
  ['a full enterprise form', undefined, enterprise, good, papers],
  ['a company with Latin letters', '请输入合法的公司名称', enterprise, { ...good, companyName: 'ABC公司' }, papers],
  ['a code of 14 characters', '信用代码错误', enterprise, { ...good, companyCode: '91430100000000' }, papers],
  ['a code of 18 characters', undefined, enterprise, { ...good, companyCode: '914301000000000000' }, papers],
  ['a code of 19 characters', '信用代码错误', enterprise, { ...good, companyCode: '9143010000000000000' }, papers],
  ['a name of five characters', '请输入合法法人姓名', enterprise, { ...good, perName: '欧阳王芳芳' }, papers],
  ['an ID number with a small x', '输入身份证号码不合规', enterprise, { ...good, idCard: '11010519491231002x' }, papers],
  ['a person without a company', undefined, personal, { ...good, companyName: '' }, person],
  ['a person with half an ID card', '请上传本人二代身份证正反面', personal, good, { ...person, idCardf: '' }],
  ['a local shop without names and numbers', undefined, local, { shopName: 'Café', detailsAdd: '1号' }, { ...papers, ...place }],
  [
    'no sub-category',
    '请选择子类别',
    { ...local, hasSubCategories: true },
    { shopName: '茶馆', detailsAdd: '1号' },
    { ...papers, ...place },
  ],
  ['no letter', '请上传法人授权书照片', local, { shopName: '茶馆', detailsAdd: '1号' }, { ...papers, ...place, certificateType: 1 }],
])('%s: %s', (_, message, kind, texts, fields) => {
  expect(fault(kind, texts, fields)).toBe(message);
});

test('local life has one form, whatever kind the mall was asked for', () => {
  // Here `certificateType` belongs to the kind, since `formRows` never sees the store.
  const letter = (certificateType: number) =>
    formRows({ ...local, certificateType }).some(row => 'block' in row && row.block === 'get_hold_book');
  expect(formRows({ ...local, entertype: 1 })).toEqual(formRows(local));
  expect([letter(0), letter(1)]).toEqual([false, true]);
});
