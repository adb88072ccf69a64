import { observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Image } from '~/component/image/Image';
import type { PictureSource } from '~/component/image/pictureSource';
import { settings } from '~/config/settings';
import type { JumpLink } from '~/core/jumpTypes';
import { jumpFn } from '~/links/jump';
import { configApi } from '~/services/configApi';
import { userStore } from '~/stores/userStore';
import { colors } from '~/theme/colors';
import { Touchable } from '~/theme/Touchable';
import { withAsyncLock } from '~/utils/asyncLock';

/** A picture with a link, under the server's names or the app's own. */
export interface LinkRecord {
  img?: PictureSource;
  image?: PictureSource;
  linkConfig?: JumpLink;
  function?: JumpLink;
  businessType?: number;
}

interface LinkImageProps {
  info?: LinkRecord;
  /** Size and place. */
  style?: StyleProp<ViewStyle>;
  pageType?: 'page' | 'custom';
  componentType?: 'pixbox' | '';
}

const messageCentre = 4;
// Phones have no complete `URL`.
const hostOf = (url = '') => /^https?:\/\/[^/?#]+/i.exec(url)?.[0].toLowerCase();
const agencyHost = hostOf(settings.partners.agency.pageUrl);
const isAgencyPage = ({ type, typeLink, url }: JumpLink) =>
  type === 'h5' && typeLink === 'http' && agencyHost !== undefined && hostOf(url) === agencyHost;

/** The agency partner finds the user's upline by the invite code in the address. */
const openAgencyPage = withAsyncLock(async (link: JumpLink, businessType: number) => {
  const { code } = await configApi.posterInviteCode({ addPhone: '' });
  jumpFn({ ...link, url: `${link.url}/#/recommend/home_recommend?agency=${code}` }, businessType);
});

/** A single picture or icon that opens its link. The link to the message centre shows whether messages are unread. */
export const LinkImage = observer(function LinkImage({ info = {}, style, pageType = 'page', componentType = '' }: LinkImageProps) {
  const link = info.linkConfig || info.function;
  const businessType = info.businessType || 1;
  const open = () => {
    if (link && pageType === 'custom' && componentType === 'pixbox' && isAgencyPage(link)) void openAgencyPage(link, businessType);
    else jumpFn(link, businessType);
  };
  const hasUnread = link?.type === 'static' && Number(link.id) === messageCentre && userStore.un_read_count > 0;
  return (
    <Touchable accessibilityRole="button" accessibilityLabel={link?.title} onPress={open} containerStyle={style}>
      <Image source={info.img || info.image} style={[styles.picture, info.img ? styles.clear : undefined]} />
      {hasUnread && <View style={styles.dot} testID="unread-dot" />}
    </Touchable>
  );
});

const styles = StyleSheet.create({
  picture: { width: '100%', height: '100%' },
  clear: { backgroundColor: 'transparent' },
  dot: { position: 'absolute', top: -2, right: 10, width: 10, height: 10, borderRadius: 5, backgroundColor: colors.theme },
});
