/*
 * Draws one entry of the school as a card: cover, badge, title and a line with author and count.
 * The content's type decides how it looks: an article shows no duration and counts views, any
 * other type gets a duration strip over the cover and counts plays. The card keeps no state; a
 * press hands the item to openContent, which navigates by id.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { PlainImage } from '~/component/image/PlainImage';
import { shortTime } from '~/component/video/formatTime';
import { navigationService } from '~/core/navigationService';
import { playsOf, type SchoolContent, SchoolContentType } from '~/services/businessCollegeService';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

/**
 * Each picture is looked up when a cell renders, not when the module loads. Articles have no
 * entry, so they and types unknown here fall back to Images.icon_text in the cell.
 */
const icons: Record<string, () => typeof Images.icon_text> = {
  [SchoolContentType.video]: () => Images.icon_video,
  [SchoolContentType.audio]: () => Images.audio,
};

/**
 * Only the id goes along as a route parameter, so the detail page can't count on the rest of the
 * item being handed over.
 */
export const openContent = ({ id }: SchoolContent) => navigationService.goToRoute('BusinessDetailPage', { id });

export function SchoolContentCell({ item }: { item: SchoolContent }) {
  const isArticle = item.type === SchoolContentType.article;
  return (
    <Touchable accessibilityRole="button" accessibilityLabel={item.title} onPress={() => openContent(item)} containerStyle={styles.card}>
      <PlainImage source={item.cover_image} style={styles.cover} />
      {!isArticle && (
        <LinearGradient colors={['rgba(0,0,0,0)', 'rgba(0,0,0,0.4)']} style={styles.strip}>
          <Text style={styles.duration}>{shortTime(item.video_duration)}</Text>
        </LinearGradient>
      )}
      <View style={styles.texts}>
        {item.is_top ? (
          <PlainImage source={Images.school_top} style={styles.top} />
        ) : (
          <View style={styles.tag}>
            <Text style={styles.tagText}>精选内容</Text>
          </View>
        )}
        <View>
          <Text numberOfLines={2} style={styles.title}>
            {`     ${item.title}`}
          </Text>
          <PlainImage source={icons[item.type]?.() ?? Images.icon_text} style={styles.icon} />
        </View>
        <View style={styles.foot}>
          <PlainImage source={item.avatar} style={styles.avatar} />
          <Text numberOfLines={1} style={styles.author}>
            {item.author}
          </Text>
          <Text style={styles.count}>
            {isArticle ? '浏览量' : '播放量'}
            {playsOf(item)}
          </Text>
        </View>
      </View>
    </Touchable>
  );
}

/**
 * The cover's height as the strip needs it. The 400 must equal the height in the cover style
 * below, or the strip no longer ends at the picture's lower edge.
 */
const coverHeight = px2dp._px2dp(400);

/**
 * The title starts with five spaces because the type icon lies over its first line. The icon's top
 * follows from the title: 8 of margin plus half of what a 22 high line leaves around a 16 high
 * icon, 8 + 3 = 11. Change these together.
 */
const styles = StyleSheet.create({
  strip: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: coverHeight - 28,
    height: 28,
    paddingHorizontal: 10,
    alignItems: 'flex-end',
    justifyContent: 'center',
  },
  duration: { fontSize: 12, color: '#fff' },
  top: { width: 72, height: 20 },
  tag: {
    alignSelf: 'flex-start',
    height: 20,
    paddingHorizontal: 6,
    borderWidth: 1,
    borderColor: colors.theme,
    borderRadius: 4,
    justifyContent: 'center',
  },
  tagText: { fontSize: 11, color: colors.theme },
  title: { marginTop: 8, fontSize: 16, lineHeight: 22, fontWeight: 'bold' },
  icon: { position: 'absolute', left: 0, top: 11, width: 16, height: 16 },
  avatar: { width: 24, height: 24, borderRadius: 12 },
  author: { flex: 1, marginHorizontal: 8, fontSize: 12, color: colors.content },
  count: { fontSize: 12, color: colors.content },
  foot: { marginTop: 10, flexDirection: 'row', alignItems: 'center' },
  ...px2dp({
    card: { marginHorizontal: 20, marginBottom: 20, borderRadius: 16, overflow: 'hidden', backgroundColor: colors.elbg },
    cover: { width: '100%', height: 400 },
    texts: { padding: 20 },
  }),
});
