import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SingleTouchable } from '~/component/buttons/DebouncedTouchable';
import { Images } from '~/component/icons/images';
import { Image } from '~/component/image/Image';
import { Text } from '~/component/Text';
import { EmptyView } from '~/component/views/EmptyView';
import { settings } from '~/config/settings';
import { userCenterApi } from '~/http/services/userCenterApi';
import { navigationService } from '~/navigation/navigationService';
import { px2dp } from '~/theme/px2dp';
import { SandboxLinks } from './SandboxLinks';

/** Only the personal page is for everybody. */
const openPage = 'me';

/** A bottom tab with a fixed function page, behind a sign-in gate. */
export function FunctionTabPage({ businessName, pageName }: { businessName?: string; pageName: string }) {
  const [session, setSession] = useState<'checking' | 'valid' | 'none'>('checking');
  useEffect(() => {
    userCenterApi.checkLogin().then(
      valid => setSession(valid ? 'valid' : 'none'),
      () => setSession('none'),
    );
  }, []);

  if (pageName !== openPage && session === 'checking') return <View style={styles.page} testID="tab-page" />;
  if (pageName !== openPage && session === 'none') return <SignInPrompt />;
  // The function pages come with their features.
  return (
    <View style={styles.page} testID="tab-page">
      <EmptyView hitText={settings.sandbox ? `${businessName ?? pageName}：即将上线` : undefined} />
      {settings.sandbox && <SandboxLinks />}
    </View>
  );
}

const SignInPrompt = () => (
  <View style={[styles.page, styles.centred]} testID="tab-page">
    <Image source={Images.denglu} style={styles.picture} />
    <Text style={styles.text}>请先登录后再查看内容</Text>
    <SingleTouchable onPress={navigationService.resetMain}>
      <LinearGradient colors={['#F89168', '#EF5837']} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.button}>
        <Text style={styles.buttonText}>立即登录</Text>
      </LinearGradient>
    </SingleTouchable>
  </View>
);

const styles = StyleSheet.create(
  px2dp({
    page: { flex: 1 },
    centred: { alignItems: 'center', justifyContent: 'center' },
    picture: { width: 438, height: 328 },
    text: { marginTop: 20, marginBottom: 40, color: '#878787', fontSize: 14 },
    button: { height: 80, borderRadius: 40, paddingHorizontal: 90, justifyContent: 'center' },
    buttonText: { color: '#fff', fontWeight: 'bold', fontSize: 15 },
  }),
);
