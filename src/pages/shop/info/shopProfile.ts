import type { MediaEntry } from '~/component/pictures/MediaViewer';
import type { ShopProfile } from '~/services/shopDataService';
import { isNil, isRecord } from '~/utils/checks';
import { fromJson } from '~/utils/replies';

const entries = (type: MediaEntry['type'], urls: readonly string[]): MediaEntry[] => urls.map(url => ({ type, url }));

export const picturesOf = (urls: readonly string[]) => entries('img', urls);

/** The videos, then the pictures. */
export const mediaOf = ({ video, image }: Pick<ShopProfile, 'video' | 'image'>) => [
  ...entries('video', video ? video.split(',') : []),
  ...picturesOf(image),
];

/** One for each row. A text that is no JSON, such as a number with a hyphen, has none. */
export function phonesOf(contact_mobile: ShopProfile['contact_mobile']): string[] {
  const phones = fromJson(contact_mobile);
  if (isNil(phones)) return [];
  return Array.isArray(phones) ? phones.filter(isRecord).map(({ phone }) => String(phone ?? '')) : [String(contact_mobile)];
}

/** Whose papers the shop has given, and their pictures. */
export function identityOf({ certificate_type, id_card_positive, id_card_reverse, auth_photo }: ShopProfile) {
  const sides: [title: string, url: string][] = [
    ['身份证正面', id_card_positive],
    ['身份证反面', id_card_reverse],
  ];
  return certificate_type === 1
    ? { kind: '法人代表', numberLabel: '法人身份证号', papers: sides }
    : { kind: '法人授权人', numberLabel: '法人授权人身份证号', papers: [...sides, ['法人授权书', auth_photo] as (typeof sides)[number]] };
}
