import { appJson } from './appJson';

const page = (label: string, title: string, protocol: string, type = 1) => ({
  label,
  title,
  link: `${appJson.userAgreementAndPrivacyPolicy}?type=${type}&protocol=${protocol}`,
});

/** What a user agrees to, before signing in or publishing a post. `label` is the link's text. */
export const agreementPages = {
  terms: page('《用户协议》', '用户协议', 'agreement'),
  privacy: page('《隐私条款》', '隐私政策', 'privacy'),
  posting: page('《发布须知》', '发布须知', 'agreement', 3),
};

export type AgreementPage = ReturnType<typeof page>;
