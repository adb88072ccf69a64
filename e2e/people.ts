import assert from 'node:assert/strict';
import type { AppUnderTest } from './support';

/** Steps that several tests share. */
export function stepsOf(app: AppUnderTest) {
  const { text, button, label } = app;
  return {
    /** Where several tabs have the same: the pages of the others stand beside the window. */
    async clickOnPage(title: string) {
      const wanted = app.page.getByText(title, { exact: true }).or(app.page.getByLabel(title, { exact: true }));
      await wanted.first().waitFor();
      for (const found of await wanted.all()) {
        const box = await found.boundingBox();
        if (box && box.x >= 0 && box.x < 375) return found.click();
      }
      assert.fail(`"${title}" isn't on the page`);
    },

    /** Confirms what the sheet of a row shows, or first turns it to next year. `at` tells rows of the same name apart. */
    async chooseTime(row: string, inNextYear = false, at = 0) {
      await button(new RegExp(`^${row}`), at).click();
      if (inNextYear) {
        const year = `${new Date().getFullYear() + 1}年`;
        await text(year, -1).click();
        await app.page.locator(`[aria-valuetext="${year}"]`).waitFor();
      }
      await text('确定').click();
      await text('确定').waitFor({ state: 'detached' });
    },

    openTab: (place: number) => app.page.getByTestId(`tab-${place}`).click(),

    /** On the sign-in page. */
    async signIn(mobile: string, password: string) {
      await text('密码登录').click();
      await label('请输入手机号码').fill(mobile);
      await label('请输入密码').fill(password);
      await label('同意协议').click();
      await text('确定').click();
      await text('组件展示').waitFor();
    },
  };
}
