/*
 * Checks which number and company a `ParcelDraft` starts with, how scanning, choosing and typing
 * overtake one another, and what it refuses. The request for a company is replaced by a promise
 * that each test settles by hand, so an entry can be placed between a scan and its answer.
 */
import { shopOrderService } from '../shopOrderService';
import { companyOf, ParcelDraft } from './ParcelDraft';

/**
 * An order without a parcel: the empty `express_no` lets the scanned values in.
 */
const none = { express_id: 0, express_name: '', express_no: '' };
const sf = { id: 101, title: '顺丰速运' };
const yt = { id: 103, title: '圆通速递' };

/**
 * Both belong to the latest request, as each call of the mock overwrites them. A scan reaches the
 * mock before it returns its promise, so they can be used right after it.
 */
let answer: (track: { express_id: number; expName: string }) => void;
let refuse: (error: unknown) => void;

beforeEach(() => {
  jest.spyOn(shopOrderService, 'getExpress').mockImplementation(
    () =>
      new Promise((resolve, reject) => {
        answer = track => resolve({ ...track, deliverystatus: '0', logo: '', number: '', list: [] });
        refuse = reject;
      }),
  );
});

it.each([
  ['a scanned number with its company', none, 'SF1', sf, 'SF1', sf],
  ['a number that nobody claims', none, 'X1', undefined, 'X1', undefined],
  ['the order’s own parcel', { express_id: 103, express_name: '圆通速递', express_no: 'YT9' }, '', undefined, 'YT9', yt],
  ['no company for another’s number', { express_id: 103, express_name: '', express_no: 'YT9' }, 'SF1', sf, 'YT9', undefined],
])('starts with %s', (_, order, scanned, found, number, company) => {
  const draft = new ParcelDraft(order, scanned, found);
  expect({ number: draft.number, company: draft.company }).toEqual({ number, company });
});

it('shows a scanned number at once, and its company only while nothing else was entered', async () => {
  const draft = new ParcelDraft({ express_id: 103, express_name: '圆通速递', express_no: 'YT9' }, '');
  const first = draft.scan('SF123');
  expect([draft.number, draft.company, draft.problem]).toEqual(['SF123', undefined, '请先选择快递']);
  answer({ express_id: 101, expName: '顺丰速运' });
  await first;
  expect([draft.company, draft.problem]).toEqual([sf, undefined]);

  // The choice comes while the search is open, so the late answer for 101 must not replace 103.
  const second = draft.scan('SF124');
  draft.choose(yt);
  answer({ express_id: 101, expName: '顺丰速运' });
  await second;
  expect(draft.company).toEqual(yt);

  // Typing overtakes the search too; the scan had already cleared the company, and it stays
  // cleared.
  const third = draft.scan('SF125');
  draft.type('SF12');
  answer({ express_id: 101, expName: '顺丰速运' });
  await third;
  expect(draft.company).toBeUndefined();
});

it('lets a scanned text be deleted sign by sign, but nothing wrong be typed or sent', () => {
  const draft = new ParcelDraft(none, 'JD01-1-', sf);
  expect(draft.problem).toBe('请填写正确的物流单号');
  // Eight signs against seven: a text with wrong signs passes only if it is shorter than the
  // present one, as `JD01-1` with six is.
  expect(draft.type('JD01-1-2')).toBe(false);
  expect(draft.type('JD01-1')).toBe(true);
  expect(draft.type('JD01')).toBe(true);
  expect(draft.problem).toBeUndefined();
  expect(draft.type('JD01 ')).toBe(false);
  expect(draft.number).toBe('JD01');
  draft.type('');
  expect(draft.problem).toBe('请填写物流单号');
});

// `companyOf` swallows the rejection, so its callers need no handling of their own.
it('takes a failed search for a company as none', async () => {
  const search = companyOf('SF1');
  refuse({ message: '服务器异常' });
  expect(await search).toBeUndefined();
});
