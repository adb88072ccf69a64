/*
 * Shows the user's invitation posters and shares either the one in the middle or the invitation
 * link. The data lives in userStore: the page asks for it when it opens and, as an observer, is
 * drawn again when loading or invitation changes. PosterCarousel reports which poster has come to
 * rest, and sharePoster picks that one when the button is pressed.
 */
import { observer } from 'mobx-react-lite';
import { useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Header } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { LoadingView } from '~/feedback/LoadingView';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { requestWriteStorage } from '~/native/permissions';
import { userStore } from '~/stores/userStore';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { PosterCarousel } from './PosterCarousel';
import { shareInvitation } from './shareInvitation';

/** The user's invitation posters, to be shared as pictures or as a link. */
export default observer(function InvitePage({ route }: ScreenProps<{ InvitePage: { title?: string } | undefined }, 'InvitePage'>) {
  // Follows the carousel with a short delay, as PosterCarousel reports a place only 120 ms after
  // the last scroll event. The place is kept within the posters.
  const [currentPage, setCurrentPage] = useState(0);
  // Both buttons use this one lock, so sharing the poster and sharing the link are not guarded
  // separately.
  const runOnce = useAsyncLock();
  // Before the first drawing, which would show the posters of the last visit for a moment.
  useLayoutEffect(() => void userStore.getInvitation(), []);

  // Read while drawing, which is what makes the observer follow them.
  const { loading, invitation } = userStore;
  const { posters, wechat_share } = invitation;
  // Sharing a picture first asks for leave to write to storage, and nothing is shared when that is
  // refused. The link button skips this step and passes wechat_share as it came.
  const sharePoster = async () => {
    if (await requestWriteStorage()) await shareInvitation({ image: posters?.[currentPage] });
  };

  // One of three views follows the header: the loading view, the error view with a retry when
  // there are no posters, or the carousel with its buttons. An empty array of posters counts as
  // present, so it leads to the carousel and not to the error.
  return (
    <SafeAreaView>
      <Header title={route.params?.title} containerStyle={styles.header} />
      {loading && <LoadingView.Default />}
      {!loading && !posters && <NetError doRefresh={() => void userStore.getInvitation()} />}
      {!loading && posters && (
        <>
          <PosterCarousel posters={posters} current={currentPage} onChange={setCurrentPage} />
          <View style={styles.bar}>
            <Touchable accessibilityRole="button" onPress={() => void runOnce(sharePoster)} containerStyle={[styles.button, styles.grey]}>
              <Text style={styles.buttonText}>分享邀请海报</Text>
            </Touchable>
            <Touchable
              accessibilityRole="button"
              onPress={() => void runOnce(() => shareInvitation(wechat_share))}
              containerStyle={[styles.button, styles.red]}
            >
              <Text style={styles.buttonText}>分享邀请链接</Text>
            </Touchable>
          </View>
        </>
      )}
    </SafeAreaView>
  );
});

const styles = StyleSheet.create({
  header: { backgroundColor: colors.elbg },
  bar: { flexDirection: 'row' },
  button: { flex: 1, height: 50, alignItems: 'center', justifyContent: 'center' },
  grey: { backgroundColor: '#878787' },
  red: { backgroundColor: colors.theme },
  buttonText: { fontSize: 15, color: '#fff' },
});
