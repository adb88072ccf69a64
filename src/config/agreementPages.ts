import { appJson } from './appJson';

const page = (label: string, title: string, protocol: string) => ({
  label,
  title,
  link: `${appJson.userAgreementAndPrivacyPolicy}?type=1&protocol=${protocol}`,
});

/** What a user agrees to before signing in. `label` is the link's text. */
export const agreementPages = {
  terms: page('《用户协议》', '用户协议', 'agreement'),
  privacy: page('《隐私条款》', '隐私政策', 'privacy'),
};

export type AgreementPage = ReturnType<typeof page>;
