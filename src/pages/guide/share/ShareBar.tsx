/*
 * Routes a press on a channel to one of three ends: the album, the moments guide or another app.
 * Saving and posting share the caller's `saveToPhoto`, run with progress, and judge its results
 * differently. Sending to an app skips the album but still asks for write permission.
 */
import { StyleSheet } from 'react-native';
import { Toast } from '~/feedback/Toast';
import { requestWriteStorage, reqWrite } from '~/native/permissions';
import { type Channel, ChannelRow } from './ChannelRow';
import { openWxq, shareZhuanWxq } from './momentsGuide';
import { areSaved, notSaved, type SaveToPhoto, saveWithProgress, sendPictures } from './sendPictures';

/** A picture to share; the mark on it changes `status` in place. */
export interface SharePicture {
  pict_url: string;
  status: boolean;
}

export interface ShareBarProps {
  /** The share text. */
  content: string;
  shareUrl: readonly SharePicture[];
  /** Saves the selected pictures. */
  saveToPhoto: SaveToPhoto;
}

/** Saves the selected pictures or sends them to another app. */
export function ShareBar({ content, shareUrl, saveToPhoto }: ShareBarProps) {
  // Read anew at each use: `status` changes in place without a render, so a list kept from
  // rendering would be stale.
  const selected = () => shareUrl.filter(({ status }) => status).map(({ pict_url }) => pict_url);

  const save = async () => {
    const results = await saveWithProgress(saveToPhoto);
    Toast.show(areSaved(results) ? '保存成功' : notSaved);
  };

  const post = async () => {
    // One saved picture opens the single guide with the text. ['a', false] has two results and
    // opens the other guide, and [false] only shows the failure.
    const results = await saveWithProgress(saveToPhoto);
    const [img] = results;
    if (!results.some(Boolean)) Toast.show(notSaved);
    else if (img && results.length === 1) shareZhuanWxq({ img, description: content });
    else openWxq({ img: results });
  };

  const press = async (channel: Channel) => {
    if (channel !== 'save' && channel !== 'wxq') {
      if (await requestWriteStorage()) sendPictures(channel, selected(), { text: content });
    } else if (selected().length === 0) Toast.show('请选择图片');
    else reqWrite(() => void (channel === 'save' ? save() : post()));
  };

  return <ChannelRow onPress={press} style={styles.bar} />;
}

const styles = StyleSheet.create({ bar: { boxShadow: '0 -2px 6px rgba(0,0,0,0.08)' } });
