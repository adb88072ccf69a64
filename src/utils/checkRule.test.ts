/*
 * Holds texts that each rule of `checkRule` must accept and texts that it must refuse, and runs
 * one test per rule over both lists at once.
 */
import { checkRule, type RuleName } from './checkRule';

/**
 * Keyed by `RuleName`, so a rule added without cases here is a type error.
 */
const cases: Record<RuleName, { passes: string[]; fails: string[] }> = {
  MobileLength: { passes: ['12000000000'], fails: ['1380000000', '138000000000'] },
  Mobile: { passes: ['12000000000'], fails: ['23800000000', '1380000000a'] },
  codeLength: { passes: ['123456'], fails: ['12345', '1234567'] },
  RealName: { passes: ['李禾', '李 禾', '一二三四五六七八九十'], fails: ['李', 'Li', '一二三四五六七八九十一'] },
  Mail: { passes: ['a.b-c_1@mail.example.cn'], fails: ['a@b', '@b.cn', 'a@b.c', 'a@b.cn '] },
  IdCard: {
    passes: ['43010219900101123X', '430102201912311234', '430102199002311234'],
    fails: ['43010219900101123x', '430102202001011234', '430102199013011234', '4301021990010112', '030102199001011234'],
  },
  Chinese: { passes: ['禾'], fails: ['禾苗', 'a'] },
  Number: { passes: ['-', '3.5', '1234', '-5'], fails: ['3a5', '3.', '.5'] },
  ZfbAccount: { passes: ['13800000000', '19800000000', 'a@b.cn', '@b.cn'], fails: ['12800000000', 'a@b', 'a@abcdefghijk.cn'] },
  Price: { passes: ['0', '0.5', '12.', '12.34'], fails: ['012', '1.234', '.5', '-1'] },
  BankAccount: { passes: ['622200000000000', '6222000000000000000'], fails: ['62220000000000', '62220000000000000000', '022200000000000'] },
};

test.each(Object.entries(cases))('%s', (rule, { passes, fails }) => {
  // The accepted texts come first and `filter` keeps the order, so the result equals `passes` only
  // if all of them pass and nothing else does. The empty text and undefined join each list, as no
  // rule may accept a missing value.
  const passing = [...passes, ...fails, '', undefined].filter(value => checkRule(value, rule as RuleName));
  expect(passing).toEqual(passes);
});
