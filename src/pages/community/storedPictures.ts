import { settings } from '~/config/settings';

/** Pictures of the community in the operator's storage. */
export const storedPicture = (
  name:
    | `feed_${'place' | 'open' | 'message' | 'user' | 'empty' | 'no_location'}`
    | `feed_${'delete' | 'share' | 'comment' | 'like' | 'liked'}`
    | `share_${'friend' | 'mini' | 'moments' | 'qq'}`
    | `notice_${'comment' | 'audit' | 'setting'}`
    | 'arrow_right'
    | 'check'
    | 'checked'
    | 'unchecked'
    | 'close',
) => `${settings.storageUrl}/common/app/miniapp/social/${name}.png`;
