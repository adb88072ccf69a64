/*
 * Checks the form descriptions without drawing them: which fault a set of values gives in each
 * mode, what the filter leaves of a pasted text, and how a company name is finished.
 */
import { faultOf, infoForm, type infoForms } from './infoForms';

const good = {
  name: '李青禾',
  identity_num: '430102199001011234',
  bank_account: '6222000000000000',
  bank_name: '工商银行',
  mobile: '13800000000',
};

// Only the first fault in the order of the checks is expected. The company row lacks bank_name and
// also has an empty salary_account, yet bank_name is reported because its check comes earlier.
test.each<[keyof typeof infoForms, 'add' | 'edit', object, string | undefined]>([
  ['company', 'add', { company_name: '禾苗', salary_account: '' }, '请填写开户行名称'],
  ['qiying', 'add', good, undefined],
  ['qiying', 'add', { bank_account: '', name: 'Li' }, '请正确填写银行账号'],
  ['qiying', 'add', { ...good, bank_account: '1', mobile: '' }, '请正确填写手机号'],
  ['qiying', 'edit', { bank_account: '1' }, undefined],
  ['salaryHelp', 'add', good, undefined],
  ['salaryHelp', 'add', { ...good, bank_account: '', mobile: '1' }, '请正确填写手机号'],
  ['salaryHelp', 'add', { ...good, bank_account: '62220000000000' }, '请输入正确的银行卡号'],
  ['salaryHelp', 'edit', { bank_account: good.bank_account }, '请输入正确的银行名称'],
])('%s, %s, %j: %s', (form, mode, values, fault) => {
  expect(faultOf(values as Record<string, string>, infoForm(form)[mode].checks)).toBe(fault);
});

test('numbers lose what they were pasted with', () => {
  const { filter } = infoForm('qiying');
  expect(['identity_num', 'bank_account', 'name'].map(field => filter?.(' 12-3x ', field))).toEqual(['123x', '123', ' 12-3x ']);
});

test('a company name is written in Chinese, unless it is the stored one', () => {
  // The second name differs from the stored one, so it loses its brackets and the B.
  const finish = (name: string) => infoForm('company').finish?.({ company_name: name }, { company_name: '禾苗(A)' }).company_name;
  expect([finish('禾苗(A)'), finish('禾苗(B)')]).toEqual(['禾苗(A)', '禾苗']);
});
