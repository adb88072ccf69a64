/*
 * Shows a bottom panel through which a set of pictures is saved or sent to a channel. Every press
 * first asks for permission to write storage and then branches on the channel. Moments posting
 * goes through `post`, saving through `save`, and the other channels pass the whole address list
 * to `sendPictures`. Both `post` and the save channel rely on the results of `save`, but judge
 * them by different standards.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { noop } from '~/config/constants';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { Toast } from '~/feedback/Toast';
import { requestWriteStorage } from '~/native/permissions';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { type Channel, ChannelRow } from './ChannelRow';
import { shareZhuanWxq } from './momentsGuide';
import { areSaved, notSaved, type SaveToPhoto, saveWithProgress, sendPictures } from './sendPictures';

export interface ShareImagePanelProps<Id> {
  visible: boolean;
  setModalVisible: (visible: boolean) => void;
  /** Saves all pictures. */
  saveToPhoto: SaveToPhoto;
  /** Addresses of the pictures. */
  shareUrl: string[];
  /** Goes to `callback` once the pictures have been shared. */
  item_id?: Id;
  /**
   * Runs as the `done` of `sendPictures`, so saving and moments posting don't reach it.
   */
  callback?: (item_id?: Id) => void;
}

/** Saves or sends ready pictures, all of them together. */
export function ShareImagePanel<Id>({
  visible,
  setModalVisible,
  saveToPhoto,
  shareUrl,
  item_id,
  callback = noop,
}: ShareImagePanelProps<Id>) {
  const hide = () => setModalVisible(false);
  // Undefined for an empty `shareUrl`, which makes `post` stop at once. Moments posting takes this
  // first picture only.
  const [img] = shareUrl;

  // Closes the panel after the saving has ended, then leaves the verdict to the caller, since one
  // saved picture is enough for `post` while the save channel wants all.
  const save = async () => {
    const results = await saveWithProgress(saveToPhoto);
    hide();
    return results;
  };

  const post = async (isPermitted: boolean) => {
    // A single picture can be posted without lying in the album.
    if (!img || (!isPermitted && shareUrl.length > 1)) return;
    // Without permission the `&&` skips saving, so one picture goes straight to the guide. With
    // permission, results of [false, 'a'] go on, while [] or [false, false] end in the toast.
    if (isPermitted && !(await save()).some(Boolean)) Toast.show(notSaved);
    else shareZhuanWxq({ img });
  };

  // 'wxq' is tested before the refusal because `post` can still work without permission for a
  // single picture. The remaining channels end silently when it is refused.
  const press = async (channel: Channel) => {
    const isPermitted = await requestWriteStorage();
    if (channel === 'wxq') await post(isPermitted);
    else if (!isPermitted) return;
    else if (channel === 'save') Toast.show(areSaved(await save()) ? '图片保存成功' : notSaved);
    else sendPictures(channel, shareUrl, { done: () => callback(item_id) });
  };

  return (
    <ModalLayer visible={visible} align="bottom" dim="rgba(0,0,0,0.2)" onBackdrop={hide} onBack={hide}>
      <View style={styles.panel}>
        <ChannelRow onPress={press} style={styles.row} />
        <Pressable accessibilityRole="button" onPress={hide} style={styles.cancel}>
          <Text style={styles.cancelText}>取消</Text>
        </Pressable>
      </View>
    </ModalLayer>
  );
}

const styles = StyleSheet.create(
  px2dp({
    panel: { backgroundColor: colors.elbg },
    row: { height: 190 },
    cancel: { height: 90, alignItems: 'center', justifyContent: 'center', borderTopWidth: 1, borderTopColor: colors.divider },
    cancelText: { fontSize: 16 },
  }),
);
