/*
 * Tests how the report store handles choices that are refused or overtaken and when it loads a
 * tab, then which platforms are on offer. The store gets a fake source whose requests stay open
 * until the test answers them by number, counted from 0.
 */
import { allPlatforms, platformsOf } from './platforms';
import { ReportStore } from './ReportStore';

/**
 * The tests compare with toBe, so the store has to give back the very object that was chosen, not
 * an equal one.
 */
const taobao = { code: 1, title: '淘宝' };
const jd = { code: 2, title: '京东' };

/** Answers each request when the test says so, in any order. */
function makeReport() {
  const answers: ((loaded: boolean | undefined) => void)[] = [];
  const asked: object[] = [];
  // These records stay empty even after an answer, so a visit goes on seeing tabs without figures.
  const records = { profit_today: {}, profit_yesterday: {}, profit_moon: {}, profit_lastmoon: {} };
  const getProfitDetail = (query: object) => {
    asked.push(query);
    return new Promise<boolean | undefined>(resolve => answers.push(resolve));
  };
  const report = new ReportStore({ ...records, getProfitDetail });
  const answer = async (request: number, loaded: boolean | undefined) => {
    answers[request]?.(loaded);
    // Lets the store's waiting code run to its end before the test looks at the result.
    await new Promise(setImmediate);
  };
  return { report, asked, answer };
}

// The first choice succeeds and becomes the platform of the shown figures. The second shows at
// once in the picker, and its refusal brings back the first.
it('goes back to the platform of the shown figures when a choice is refused', async () => {
  const { report, answer } = makeReport();
  void report.choose(0, taobao);
  await answer(0, true);
  void report.choose(0, jd);
  expect(report).toMatchObject({ platform: jd, chosen: [jd, allPlatforms, allPlatforms, allPlatforms] });
  await answer(1, false);
  expect(report.chosen[0]).toBe(taobao);
  expect(report.platform).toBe(taobao);
});

// An undefined answer means that a newer request took over. The store must then change nothing, as
// the second request is still to decide.
it('leaves a newer choice alone when an overtaken one ends', async () => {
  const { report, answer } = makeReport();
  void report.choose(0, taobao);
  void report.choose(0, jd);
  await answer(0, undefined);
  expect(report.chosen[0]).toBe(jd);
  await answer(1, true);
  expect(report.chosen[0]).toBe(jd);
});

// The second visit sends nothing because tab 1 is already waiting. Once the request is refused the
// tab is free again and still empty, so the third visit asks.
it('first shows a tab for all platforms, and asks again only while it has no figures', async () => {
  const { report, asked, answer } = makeReport();
  void report.choose(0, taobao);
  void report.visit(1);
  void report.visit(1);
  expect(asked).toEqual([
    { date: 1, type: 1 },
    { date: 2, type: 0 },
  ]);
  // A visit sets the picker of its own tab but leaves the platform chosen last alone.
  expect(report.platform).toBe(taobao);
  await answer(1, false);
  void report.visit(1);
  expect(asked).toHaveLength(3);
});

// The entry for all platforms is there even for a user with no business. For promotion, codes 1
// and 2 drop out although order is set.
it('offers the platforms of the businesses that there are', () => {
  const codes = (user: Parameters<typeof platformsOf>[0], isPromotion = false) =>
    platformsOf(user, isPromotion).map(platform => platform.code);
  const all = { order: {}, o2oOrder: { title: '同名' }, mallOrder: { title: '同名' } };
  expect(codes(all)).toEqual([0, 1, 2, 10, 11]);
  expect(codes(all, true)).toEqual([0, 10, 11]);
  expect(codes({})).toEqual([0]);
});
