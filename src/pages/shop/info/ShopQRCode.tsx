/*
 * Shows a poster with the shop's payment code and saves it to the phone's album. A press on the
 * button mounts CaptureFrame with a second copy of the poster; its onCapture hands save a url,
 * while onError leads to fail. save then asks for permission, stores the picture and tells the
 * outcome. The loading overlay belongs to Busy during the capture and to save during the storing.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CaptureFrame, CapturePicture } from '~/component/CaptureFrame';
import { PillButton } from '~/component/modals/PromptCard';
import { ShopHeader } from '~/component/views/HeaderBar';
import { Loaded } from '~/component/views/Loaded';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { Loading } from '~/feedback/Loading';
import { Toast } from '~/feedback/Toast';
import { saveImgToAlbum } from '~/native/media';
import { requestWriteStorage } from '~/native/permissions';
import { type ShopProfile, shopDataService } from '~/services/shopDataService';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';

/** The code by which customers pay their bill in the shop, as a poster. */
export default function ShopQRCode() {
  return (
    <SafeAreaView>
      <ShopHeader title="买单二维码" containerStyle={styles.white} />
      <Loaded load={() => shopDataService.getShopInfo()}>
        {profile => (profile.mini_app.mini_app_qrcode ? <SavablePoster profile={profile} /> : null)}
      </Loaded>
    </SafeAreaView>
  );
}

/**
 * Must match styles.frame, 562 by 680 before scaling, since it sizes both the poster's holder on
 * the page and the frame that is captured.
 */
const size = { width: px2dp._px2dp(562), height: px2dp._px2dp(680) };

function SavablePoster({ profile }: { profile: ShopProfile }) {
  // True from the press until save or fail. The frame is mounted only for that time, so the next
  // press starts a new capture.
  const [isCapturing, setCapturing] = useState(false);
  const save = async (fromUrl: string) => {
    // Unmounting the frame takes Busy away too, whose cleanup hides the overlay, so that it
    // needn't lie over the permission request.
    setCapturing(false);
    // The phone has told itself why it isn't permitted.
    if (!(await requestWriteStorage())) return;
    // Busy's overlay ended with the capture, so the storing needs its own.
    Loading.show();
    const isSaved = await saveImgToAlbum({ fromUrl });
    Loading.hide();
    Toast.show(isSaved ? '图片已保存至相册' : failure);
  };
  // The flag must be cleared here as well: if it stayed true, another press would change nothing
  // and no new frame would be mounted.
  const fail = () => {
    setCapturing(false);
    Toast.show(failure);
  };
  return (
    <View style={styles.page}>
      <View style={size}>
        <Poster profile={profile} />
      </View>
      <PillButton
        label="保存到相册"
        gradient={gradient}
        onPress={() => setCapturing(true)}
        style={styles.button}
        textStyle={styles.buttonText}
      />
      {isCapturing && (
        <CaptureFrame {...size} onCapture={save} onError={fail}>
          <Busy />
          <Poster profile={profile} />
        </CaptureFrame>
      )}
    </View>
  );
}

/** The busy overlay, for as long as this is drawn. */
function Busy() {
  // The empty dependency list ties the overlay to mounting and unmounting. Loading.hide is handed
  // over unbound as the cleanup, so it must work without its this.
  useEffect(() => {
    Loading.show();
    return Loading.hide;
  }, []);
  return null;
}

const gradient = ['#F89168', colors.theme] as const;
const failure = '保存失败，请检查权限';

/**
 * Drawn on the page and in the capture from the same profile, so the saved picture shows the same
 * content as the screen.
 */
const Poster = ({ profile: { name, mini_app } }: { profile: ShopProfile }) => (
  <LinearGradient colors={gradient} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.frame}>
    <View style={styles.card}>
      <View style={styles.head}>
        <CapturePicture source={mini_app.mini_app_logo} style={styles.appLogo} />
        <Text numberOfLines={1} style={styles.appName}>
          {mini_app.mini_app_name}
        </Text>
      </View>
      <View style={styles.code}>
        <CapturePicture source={mini_app.mini_app_qrcode} style={styles.codePicture} />
        <CapturePicture source={mini_app.shop_logo} style={styles.shopLogo} />
      </View>
      <Text numberOfLines={1} style={styles.shopName}>
        {name}
      </Text>
    </View>
  </LinearGradient>
);

/**
 * codePicture is taken out of the flow, so the box centres the shop logo alone, which lies over
 * the code: (400 - 180) / 2 leaves 110 on each side of it.
 */
const styles = StyleSheet.create(
  px2dp({
    white: { backgroundColor: colors.elbg },
    page: { flex: 1, paddingTop: 60, alignItems: 'center' },
    frame: { width: 562, height: 680, padding: 20 },
    card: { flex: 1, padding: 20, alignItems: 'center', backgroundColor: colors.elbg },
    head: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center' },
    appLogo: { width: 66, height: 66, borderRadius: 33 },
    appName: { flex: 1, marginLeft: 10, fontSize: 14, color: '#000' },
    code: { width: 400, height: 400, marginVertical: 30, alignItems: 'center', justifyContent: 'center' },
    codePicture: { position: 'absolute', width: 400, height: 400 },
    shopLogo: { width: 180, height: 180, borderRadius: 90 },
    shopName: { fontSize: 15, fontWeight: 'bold' },
    button: { width: 550, height: 80, marginTop: 68, borderRadius: 40 },
    buttonText: { fontSize: 15, color: '#fff' },
  }),
);
