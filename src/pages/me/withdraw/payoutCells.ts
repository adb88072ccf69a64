import type { PayoutAccount } from '~/services/withdrawApi';

type Cell = [title: string, value: string];

/** How a payout account is shown. Nothing for one that can't be paid out to. */
export function payoutCells(payment: PayoutAccount | null): Cell[] | undefined {
  const { withdraw_type, salary_account = '', sign_name = '', bank_name = '', company_name = '' } = payment ?? {};
  const holder: Cell = ['真实姓名', sign_name];
  const card: Cell = ['银行卡号', salary_account];
  switch (Number(withdraw_type)) {
    case 1:
      return salary_account ? [['支付宝账号', salary_account], holder] : undefined;
    case 2:
    case 5:
      return [card, holder];
    case 3:
      return [card, ['开户行', bank_name], ['企业名称', company_name]];
    case 6:
      return [card, ['开户行', bank_name], holder];
  }
}
