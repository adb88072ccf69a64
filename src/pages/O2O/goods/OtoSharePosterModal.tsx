/*
 * Shows a sheet with a poster made of a background, a title and a code, and saves it to the album.
 * Once the sheet is at rest, an unseen view draws the poster and hands back the uri of a picture;
 * that picture then takes the place of the spinner and is what gets saved. If the drawing fails, a
 * toast tells it and the sheet closes. One module variable holds the latest sheet, so a new poster
 * replaces the one before.
 */
import { useCallback, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CaptureFrame, CapturePicture } from '~/component/CaptureFrame';
import { BaseImage } from '~/component/image/Image';
import { SheetSpinner, useSheetAtRest } from '~/component/share/ShareSheetFrame';
import { LayerFrame } from '~/feedback/overlay/LayerFrame';
import { type OverlayHandle, overlay } from '~/feedback/overlay/overlay';
import { Toast } from '~/feedback/Toast';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { navigationBarHeight } from '~/host/metrics';
import { saveImgToAlbum } from '~/native/media';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';

interface PosterOptions {
  otoShareBg: string;
  otoShareQrCode: string;
  otoShareTitle: string;
}

/**
 * The size of the captured picture, also used by its background and by the preview. The margins
 * and the code take 70 + 20 + 412 + 25 = 527 of the 680, which leaves 153 for the title and the
 * hint.
 */
const width = 562;
const height = 680;

/** Draws the poster unseen and makes a picture of it. */
const OtoPosterView = ({
  options,
  onDrawn,
  onFailed,
}: {
  options: PosterOptions;
  onDrawn: (uri: string) => void;
  onFailed: () => void;
}) => (
  <CaptureFrame width={width} height={height} onCapture={onDrawn} onError={onFailed}>
    <CapturePicture source={options.otoShareBg} style={styles.ground} />
    <View style={styles.front}>
      <Text numberOfLines={1} style={styles.title}>
        {options.otoShareTitle}
      </Text>
      <CapturePicture source={options.otoShareQrCode} style={styles.code} />
      <Text style={styles.hint}>保存图片去微信长按识别二维码</Text>
    </View>
  </CaptureFrame>
);

function PosterSheet({ options, close }: { options: PosterOptions; close: () => void }) {
  // Holds back both the drawing and the save button until the sheet is at rest.
  const [canShare, setCanShare] = useState(false);
  // Setting it removes the unseen view, so the poster is drawn once for each opening.
  const [uri, setUri] = useState<string>();
  const runOnce = useAsyncLock();
  // useCallback keeps the function the same from render to render.
  useSheetAtRest(useCallback(() => setCanShare(true), []));

  const fail = () => {
    Toast.show('分享失败，资源错误');
    close();
  };
  const save = async () => {
    const isSaved = await saveImgToAlbum({ fromUrl: uri });
    // Closes whether or not the picture was saved; the toast afterwards tells which.
    close();
    Toast.show(isSaved ? '已保存到系统相册' : '保存失败，请检查权限');
  };
  return (
    <LayerFrame align="fill" onBackdrop={close}>
      <View style={styles.area}>
        {uri ? <BaseImage source={{ uri }} accessibilityLabel="海报" style={styles.picture} /> : <SheetSpinner />}
        {canShare && !uri && <OtoPosterView options={options} onDrawn={setUri} onFailed={fail} />}
      </View>
      <View style={styles.panel}>
        <Pressable accessibilityRole="button" onPress={() => canShare && void runOnce(save)} style={styles.row}>
          <Text style={styles.save}>保存图片</Text>
        </Pressable>
        <Pressable accessibilityRole="button" onPress={close} style={[styles.row, styles.last]}>
          <Text style={styles.cancel}>取消</Text>
        </Pressable>
      </View>
    </LayerFrame>
  );
}

let shown: OverlayHandle | undefined;

/** A poster to keep in the phone's album. */
export const OtoSharePosterModal = {
  show(options: PosterOptions) {
    // The handle isn't cleared when a sheet closes itself, so destroy may also reach one that is
    // already closed.
    shown?.destroy();
    // Names handle before it is declared, which works as long as close isn't called until mount
    // has returned.
    const close = () => handle.destroy();
    const handle = overlay.mount(<PosterSheet options={options} close={close} />, 'sheet', { animated: true, onBack: close });
    shown = handle;
  },
};

/**
 * The first styles are used unconverted inside the capture, while those from px2dp belong to the
 * sheet. So the same width and height give the size of the file in one place and of the preview in
 * the other.
 */
const styles = StyleSheet.create({
  // In pixels of the saved picture.
  ground: { position: 'absolute', top: 0, left: 0, width, height },
  // A view of its own: browsers draw the ground over bare pictures.
  front: { alignItems: 'center' },
  title: { marginTop: 70, marginBottom: 20, paddingHorizontal: 20, fontSize: 40, color: '#F05938' },
  code: { width: 410, height: 412 },
  hint: { marginTop: 25, fontSize: 30, color: '#000' },
  ...px2dp({
    area: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
    picture: { width, height, borderRadius: px2dp._not(8) },
    panel: {
      paddingBottom: px2dp._not(navigationBarHeight),
      borderTopLeftRadius: 24,
      borderTopRightRadius: 24,
      backgroundColor: colors.elbg,
    },
    row: { height: 100, alignItems: 'center', justifyContent: 'center' },
    last: { borderTopWidth: 1, borderTopColor: colors.divider },
    save: { fontSize: 18, color: '#007AFF' },
    cancel: { fontSize: 16 },
  }),
});
