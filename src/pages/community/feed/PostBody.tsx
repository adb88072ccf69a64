/*
 * Lays out one post: its text, then a contact line, thumbnails and a film, each left out when its
 * string or array is empty. Pressing a thumbnail opens the full list of picture addresses at that
 * index, not the reduced copies. The film plays in place until the player asks to change
 * orientation; then the same address and the current time go to the `VideoViewPage` route. That
 * route also receives a setter, through which a playing time can come back to the player in the
 * post.
 */
import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlainImage } from '~/component/image/PlainImage';
import { openPictures } from '~/component/pictures/openPictures';
import { VideoPlayer } from '~/component/video/VideoPlayerWithControls';
import { navigationService } from '~/core/navigationService';
import type { RouteName } from '~/core/routeTypes';
import { systemAlert } from '~/feedback/overlay/systemAlert';
import { kitPhoneHelper } from '~/native/kitPhoneHelper';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { videoSnapshot } from '~/utils/videoSnapshot';
import type { CommunityFeed } from '../socialService';

interface PostBodyProps {
  post: Pick<CommunityFeed, 'id' | 'content' | 'mobile' | 'image' | 'video'>;
  /** The contact number can be dialled. */
  canCall?: boolean;
}

/**
 * Asks Aliyun's object storage for a copy 200 pixels high with its proportions kept: an 800 by 400
 * picture comes as 400 by 200. The parameter starts with `?`, so the address must not carry a
 * query of its own.
 */
const thumbnail = (address: string) => `${address}?x-oss-process=image/resize,h_200,m_lfit`;

/** A post's text, contact number, pictures and film. */
export const PostBody = ({ post: { id, content, mobile, image, video }, canCall = false }: PostBodyProps) => (
  <View>
    <Text selectable style={styles.text}>
      {content}
    </Text>
    {mobile !== '' && <Contact mobile={mobile} canCall={canCall && /^\d+$/.test(mobile)} />}
    {image.length > 0 && (
      <View style={styles.pictures}>
        {image.map((address, index) => (
          <Touchable
            // biome-ignore lint/suspicious/noArrayIndexKey: a post may hold a picture twice
            key={index}
            accessibilityRole="imagebutton"
            accessibilityLabel={`图片${index + 1}`}
            onPress={() => openPictures(image, index)}
          >
            <PlainImage source={thumbnail(address)} style={styles.picture} />
          </Touchable>
        ))}
      </View>
    )}
    {/* The player keeps the film that it began with, and lists reuse their rows. */}
    {video !== '' && <Film key={`${id} ${video}`} address={video} />}
  </View>
);

/**
 * `canCall` arrives already joined with the digits test: "13800000000" can be dialled, while
 * "138-0000" or a chat name stays plain text even where calls are allowed. Pressing the number
 * dials at once; the pill beside it asks first.
 */
function Contact({ mobile, canCall }: { mobile: string; canCall: boolean }) {
  const call = () => void kitPhoneHelper.call(mobile);
  const ask = () => systemAlert('', '是否进行拨打?', [{ text: '取消' }, { text: '确定', onPress: call }]);
  return (
    <View style={styles.contact}>
      <Text style={styles.contactText}>联系方式：</Text>
      {canCall ? (
        <>
          <Touchable accessibilityRole="button" onPress={call}>
            <Text style={[styles.contactText, styles.number]}>{mobile}</Text>
          </Touchable>
          <Touchable accessibilityRole="button" onPress={ask} containerStyle={styles.pill}>
            <Text style={styles.pillText}>点击号码拨打</Text>
          </Touchable>
        </>
      ) : (
        <Text style={[styles.contactText, styles.plain]}>{mobile}</Text>
      )}
    </View>
  );
}

/**
 * The caller's key holds post id and address, so a reused row with another film mounts this anew
 * and `start` begins at 0 again, instead of carrying over the time of the film before.
 */
function Film({ address }: { address: string }) {
  // The screen that shows the post, which may differ from list to list; the full-screen route is
  // told of it as `routeName`.
  const { name } = useRoute();
  // Handed to the player as `currentTime`, and set through `onLeave` by the full-screen route.
  const [start, setStart] = useState(0);
  return (
    <View style={styles.film}>
      <VideoPlayer
        videoURL={address}
        videoCover={videoSnapshot(address, 192, 108)}
        videoTitle="动态视频"
        videoWidth={filmWidth}
        videoHeight={filmHeight}
        currentTime={start}
        notPull={false}
        onChangeOrientation={(_isFullScreen, _info, currentTime, index) =>
          navigationService.goToRoute('VideoViewPage', {
            info: { file_path: address },
            currentTime,
            index,
            notPull: false,
            routeName: name as RouteName,
            isBack: true,
            onLeave: setStart,
          })
        }
        onChangeSmall={navigationService.goBack}
      />
    </View>
  );
}

/**
 * Must stand above the sizes and styles below, which read it while the module loads.
 */
const design = 375;
/**
 * The player takes its size as number props, which the scaling of the style sheet doesn't reach,
 * so both sides are scaled here.
 */
const filmWidth = px2dp._px2dp(325, design);
const filmHeight = px2dp._px2dp(180, design);

/**
 * Three pictures of 100 and two gaps of 12.4 make 324.8, just within the 325 of the film's width;
 * a wider gap or picture would break the row of three there. The two gaps go in already scaled, by
 * the same design width.
 */
const styles = StyleSheet.create(
  px2dp(
    {
      text: { fontSize: 15, lineHeight: 23 },
      contact: { marginTop: 8, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
      contactText: { fontSize: 14, lineHeight: 24 },
      number: { color: '#EF5A39' },
      plain: { flexShrink: 1 },
      pill: { marginLeft: 8, paddingHorizontal: 8, borderRadius: 10, backgroundColor: '#EFEFEF' },
      pillText: { fontSize: 11, lineHeight: 20, color: '#888888' },
      pictures: {
        marginTop: 12,
        flexDirection: 'row',
        flexWrap: 'wrap',
        columnGap: px2dp._px2dp(12.4, design),
        rowGap: px2dp._px2dp(12, design),
      },
      picture: { width: 100, height: 100, borderRadius: 6, backgroundColor: '#F4F4F4' },
      film: { marginTop: 12 },
    },
    { uiWidthPx: design },
  ),
);
