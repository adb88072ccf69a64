import type { Screen } from '~/core/useScreen';
import { walletKind } from '~/core/walletKind';
import { withdrawApi } from '~/services/withdrawApi';
import type { IdPhotos } from '../form/useIdPhotos';

/** What the screen of the code was opened with: for signings also what is signed. */
export interface CodeParams extends Partial<IdPhotos> {
  mobile: string;
  name?: string;
  identity_num?: string;
  bank_account?: string;
  bank_name?: string;
}

interface Purpose {
  length: 4 | 6;
  /** Has a code sent. Resolves false when none is needed, because the contract is signed already. */
  send: (mobile: string) => Promise<boolean>;
  /** After a code was sent. */
  sentText?: string;
  /** When it couldn't be; else the failure's own message. */
  notSentText?: string;
  submit: (code: string, params: CodeParams) => Promise<unknown>;
  acceptedText?: string;
  accepted: (screen: Screen) => void;
  /** A refusal fills a page of its own under this title. */
  refusedTitle?: string;
}

const sms = (category: 'unbind_reflect' | 'qiying_sign' | 'salary_help_sign') => async (mobile: string) => {
  await withdrawApi.sendUnbundleSms({ category, mobile });
  return true;
};

const notSentText = '发送失败，请点击重新发送';

const showResult = (screen: Screen, title: string, message: string, popCount?: number) =>
  screen.replace('ResultPage', { title, result: true, message, popCount });

const signedCard = ({ name = '', identity_num = '', bank_account = '', mobile }: CodeParams, sms_code: string) => ({
  name,
  identity_num,
  bank_account,
  mobile,
  sms_code,
});

/** What a code is asked for. */
const codePurposes = {
  unbundle: {
    length: 4,
    send: sms('unbind_reflect'),
    sentText: '验证短信已发送',
    submit: code => withdrawApi.unbundleGM({ sms_code: code, balance_type: walletKind.balance_type }),
    acceptedText: '解绑成功',
    // Without an account there is nothing left to withdraw to.
    accepted: screen => screen.close('NewWithdrawalPage'),
  },
  vezediri: {
    length: 6,
    send: async () => Number(await withdrawApi.sendVezeDiriCode()) !== 1,
    notSentText,
    submit: captcha => withdrawApi.checkSignCode({ captcha }),
    accepted: screen => showResult(screen, '提交成功', '电签信息已提交'),
    refusedTitle: '签约失败',
  },
  qiying: {
    length: 4,
    send: sms('qiying_sign'),
    sentText: '短信发送成功，请查收',
    notSentText,
    submit: (code, params) => withdrawApi.qiyingUpload(signedCard(params, code)),
    accepted: screen => showResult(screen, '信息提交', '您的签约信息已提交成功,\n请查收电签短信进行签约', 2),
  },
  salaryHelp: {
    length: 4,
    send: sms('salary_help_sign'),
    sentText: '短信发送成功，请查收',
    notSentText,
    submit: (code, params) => {
      const { bank_name = '', identity_front = '', identity_background = '' } = params;
      return withdrawApi.xzsUpload({ ...signedCard(params, code), bank_name, identity_front, identity_background });
    },
    accepted: screen => showResult(screen, '信息提交', '您的签约信息已提交成功\n等待短信链接进行实人认证', 3),
  },
} satisfies Record<string, Purpose>;

/** The two routes of the screen share some purposes. */
export function purposeOf(signing: 'vezediri' | 'qiying', type?: string): Purpose {
  if (type === 'unbundle') return codePurposes.unbundle;
  return codePurposes[signing === 'qiying' && type === 'xzsbundle' ? 'salaryHelp' : signing];
}
