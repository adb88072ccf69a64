/*
 * Draws one review: author, stars and time at the top, then the text, the pictures, the spec and
 * the shop's reply. It keeps no state, and all that it shows of the review comes in through its
 * props. Pictures, spec and reply drop out when there is nothing to show. Both times go through
 * reviewTime, so a missing one becomes an empty text instead of a date in 1970.
 */
import { StyleSheet, View } from 'react-native';
import { PlainImage } from '~/component/image/PlainImage';
import { StarRating } from '~/component/orders/StarRating';
import { openPictures } from '~/component/pictures/openPictures';
import { Diment } from '~/host/metrics';
import type { Amount } from '~/services/userCenterTypes';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { datefmt } from '~/utils/format';

/** "2024-03-01 09:05:00"; nothing without a time. */
export const reviewTime = (seconds?: Amount) => (Number(seconds) ? datefmt(seconds ?? 0) : '');

export interface ReviewEntryProps {
  avatar?: string;
  nickname?: string;
  /**
   * Converted with Number before it reaches the stars, so numeric text works as well.
   */
  score: Amount;
  content: string;
  /**
   * An empty list leaves out the whole picture row. A press hands over the full list with the
   * index, so the viewer can start at the pressed picture.
   */
  images: readonly string[];
  /** Unix seconds; 0: none. */
  time: Amount;
  /** Which spec of a goods was bought. */
  spec?: string;
  /**
   * Null or missing means no reply, whatever reply_time says.
   */
  reply_content?: string | null;
  reply_time: Amount;
}

/** A review of a local shop or its goods. Key it by its review. */
export function ReviewEntry(props: ReviewEntryProps) {
  const { avatar, nickname, score, content, images, time, spec, reply_content, reply_time } = props;
  // Both conditions must hold: a time of 0 or "0" hides the reply even if there is a text, and a
  // null text hides it even if there is a time. An empty string with a time still counts as a
  // reply and shows the box with its heading and time.
  const hasReply = Number(reply_time) !== 0 && typeof reply_content === 'string';
  return (
    <View style={styles.entry}>
      <View style={styles.head}>
        <PlainImage source={avatar} style={styles.avatar} />
        <View style={styles.author}>
          <Text numberOfLines={1} style={styles.name}>
            {nickname}
          </Text>
          <StarRating rating={Number(score)} starSize={15} style={styles.stars} />
        </View>
        <Text style={styles.time}>{reviewTime(time)}</Text>
      </View>
      <View style={styles.body}>
        <Text style={styles.content}>{content}</Text>
        {images.length > 0 && (
          <View style={styles.pictures}>
            {images.map((picture, index) => (
              <Touchable
                // biome-ignore lint/suspicious/noArrayIndexKey: a picture may come twice
                key={index}
                accessibilityRole="imagebutton"
                accessibilityLabel={`图片${index + 1}`}
                onPress={() => openPictures(images, index, { counter: true })}
              >
                <PlainImage source={picture} style={styles.picture} />
              </Touchable>
            ))}
          </View>
        )}
        {spec ? <Text style={styles.spec}>{spec}</Text> : null}
        {hasReply && (
          <View style={styles.reply}>
            <View style={styles.replyHead}>
              <Text style={styles.replyTitle}>商家回复</Text>
              <Text style={styles.time}>{reviewTime(reply_time)}</Text>
            </View>
            <Text style={styles.replyText}>{reply_content}</Text>
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * Also sets the indent of the body, 40 + 8, which lines the text up with the name beside the
 * avatar.
 */
const avatarSize = 40;
/**
 * Three gaps of 5 make 15, the body's indent is 48 and the two sides take 40: together the 103
 * below. In a window 375 wide a picture gets (375 - 103) / 4 = 68, and 4 * 68 + 15 = 287 fills the
 * row exactly. Rounding down keeps the fourth picture from wrapping. The 103 is a plain number, so
 * it has to be changed by hand along with the gap or the avatar.
 */
const gap = 5;
/** Four in a row, in a card that keeps 20 from the window's sides with its content. */
const pictureSize = Math.floor((Diment.size.width - 103) / 4);

const styles = StyleSheet.create({
  entry: { paddingVertical: 12 },
  head: { flexDirection: 'row', alignItems: 'flex-start' },
  avatar: { width: avatarSize, height: avatarSize, borderRadius: avatarSize / 2, backgroundColor: colors.minebg },
  author: { flex: 1, marginHorizontal: 8, alignItems: 'flex-start' },
  name: { fontSize: 14, fontWeight: '500' },
  stars: { marginTop: 2, width: 84 },
  time: { fontSize: 11, lineHeight: 18, color: colors.content },
  body: { paddingLeft: avatarSize + 8 },
  content: { marginTop: 6, fontSize: 14, lineHeight: 20 },
  pictures: { marginTop: 8, flexDirection: 'row', flexWrap: 'wrap', gap },
  picture: { width: pictureSize, height: pictureSize, borderRadius: 4, backgroundColor: colors.minebg },
  spec: {
    alignSelf: 'flex-start',
    marginTop: 8,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 3,
    overflow: 'hidden',
    fontSize: 11,
    color: colors.content,
    backgroundColor: colors.minebg,
  },
  reply: { marginTop: 10, padding: 10, borderRadius: 6, backgroundColor: colors.minebg },
  replyHead: { flexDirection: 'row', justifyContent: 'space-between' },
  replyTitle: { fontSize: 13, fontWeight: '500' },
  replyText: { marginTop: 4, fontSize: 13, lineHeight: 19, color: colors.textColor66 },
});
