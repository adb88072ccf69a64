/*
 * Tries the address check on a form that sits exactly on both length limits, then on small changes
 * to it.
 */
import { addressFault } from './addressChecks';

const complete = {
  addressName: '李'.repeat(20),
  addressPhone: '13800000000',
  addressAds: '湖南省-长沙市-芙蓉区-暂无街道',
  addressDelAds: '路'.repeat(50),
  street_name: '暂无街道',
};

// Changes are spread over `complete`, so a row tests its own field alone: 20 and 50 characters
// pass, 21 and 51 do not.
test.each([
  [{}, undefined],
  [{ addressPhone: '19900000000' }, undefined],
  [{ addressName: '' }, '请填写联系人姓名～'],
  [{ addressName: '李'.repeat(21) }, '联系人姓名最多输入20个～'],
  [{ addressPhone: '12800000000' }, '请填写正确的手机号～'],
  [{ addressPhone: '1380000000' }, '请填写正确的手机号～'],
  [{ addressAds: '', street_name: '' }, '请编辑详细地址～'],
  [{ addressDelAds: '' }, '请编辑详细地址～'],
  [{ addressDelAds: '路'.repeat(51) }, '详细地址需要在50个字内～'],
])('%j: %s', (changes, fault) => expect(addressFault({ ...complete, ...changes })).toBe(fault));
