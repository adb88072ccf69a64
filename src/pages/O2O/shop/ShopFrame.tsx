/*
 * Puts the title bar above a shop's page and decides by its children alone whether the page is
 * ready. Without them there is a loading view and no share button; with them the button opens the
 * share dialog for shop_id. The body tests with ??, so owners have to pass null or undefined while
 * they wait: false would count as content and leave the body blank.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Image } from '~/component/image/Image';
import { ShareModal } from '~/component/share/ShareModal';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { LoadingView } from '~/feedback/LoadingView';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { Touchable } from '~/theme/Touchable';

/** The head of a local shop's page. Without children the shop isn't there yet. */
export const ShopFrame = ({ shop_id, children }: { shop_id: number | string; children?: ReactNode }) => (
  <SafeAreaView>
    <Header
      title="商家详情"
      containerStyle={styles.header}
      rightComponent={
        children && (
          <Touchable
            accessibilityRole="button"
            accessibilityLabel="分享店铺"
            onPress={() => ShareModal.show({ show: true, shareType: 2, shareParams: { id: shop_id } })}
          >
            <Image source={Images.oto_avorite} style={styles.share} />
          </Touchable>
        )
      }
    />
    {children ?? <LoadingView.Default />}
  </SafeAreaView>
);

const styles = StyleSheet.create({
  header: { backgroundColor: colors.elbg },
  share: { width: 22, height: 22 },
});
