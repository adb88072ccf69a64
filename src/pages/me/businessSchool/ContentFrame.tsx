/*
 * Lays out what surrounds a content: title, count and author above the children, the share text
 * below them, and a share button fixed at the bottom. The caller supplies the unit behind the
 * count and the middle part as children. The button lies outside the ScrollView, so it stays in
 * place while the column moves.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { ShareModal } from '~/component/share/ShareModal';
import { copyAndSay } from '~/feedback/copyAndSay';
import { playsOf, type SchoolContent, type SchoolShareConfig } from '~/services/businessCollegeService';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { datefmt } from '~/utils/format';

/**
 * Taken by the detail views as well, which pass both on. shareConfig is optional because its
 * request may still run or may have failed.
 */
export interface ContentProps {
  info: SchoolContent;
  shareConfig?: SchoolShareConfig;
}

/** What articles and films have in common: title, author and count above, the share text and button below. */
export function ContentFrame({ info, shareConfig, unit, children }: ContentProps & { unit: string; children: ReactNode }) {
  const { title, avatar, author, created_at, cover_image, share_content } = info;
  // Copies first and waits for it, so the text is on the clipboard before the share dialog opens.
  // Without a configuration it ends after copying.
  const share = async () => {
    await copyAndSay(share_content, '已复制分享文案', { duration: 2000 });
    if (!shareConfig) return;
    const content = { title, mine_share_img: cover_image, avatar, author, share_content };
    // shareConfig is spread last, so where it has a field of the same name as the content, its
    // value wins.
    ShareModal.show({ show: true, shareType: 8, shareParams: { ...content, ...shareConfig } });
  };
  // The date is left out unless created_at is above 0, since a 0 would otherwise be formatted as a
  // date. The box with the share text is dropped when that text is empty, but the button stays.
  return (
    <>
      <ScrollView contentContainerStyle={styles.column}>
        <Text style={styles.title}>{title}</Text>
        <View style={styles.chip}>
          <Text style={styles.count}>
            {playsOf(info)}
            {unit}
          </Text>
        </View>
        <View style={styles.authorLine}>
          <Image source={avatar} style={styles.avatar} />
          <Text numberOfLines={1} style={styles.author}>
            {author}
          </Text>
          {created_at > 0 && <Text style={styles.date}>{datefmt(created_at, 'yyyy-MM-dd')}</Text>}
        </View>
        {children}
        {share_content !== '' && (
          <View style={styles.box}>
            <Image source={Images.icon_wenan} style={styles.heading} />
            <Text selectable style={styles.shareText}>
              {share_content}
            </Text>
          </View>
        )}
      </ScrollView>
      <Touchable accessibilityRole="button" onPress={share} containerStyle={styles.button}>
        <Image source={Images.busniess_btn} style={StyleSheet.absoluteFill} />
        <Text style={styles.buttonText}>分享</Text>
      </Touchable>
    </>
  );
}

/**
 * Font sizes and line heights stand outside px2dp and are not converted by it; the measures inside
 * are. Some depend on each other: the column's bottom padding of 170 clears the 150 high button by
 * 20. The heading is 60 high and begins 30 above the box, so it reaches 30 into it, and the top
 * padding of 52 leaves 22 before the text.
 */
const styles = StyleSheet.create({
  title: { fontSize: 18, lineHeight: 26, fontWeight: 'bold' },
  count: { fontSize: 11, color: colors.theme },
  author: { flexShrink: 1, fontSize: 12, color: colors.content },
  date: { fontSize: 12, color: colors.content },
  shareText: { fontSize: 14, lineHeight: 22 },
  buttonText: { fontSize: 16, fontWeight: 'bold', color: '#fff' },
  ...px2dp({
    // The button must hide nothing.
    column: { paddingHorizontal: 24, paddingTop: 24, paddingBottom: 170 },
    chip: {
      alignSelf: 'flex-start',
      marginTop: 16,
      paddingHorizontal: 12,
      paddingVertical: 4,
      borderRadius: 6,
      backgroundColor: '#FDEEEB',
    },
    authorLine: { marginTop: 24, marginBottom: 42, flexDirection: 'row', alignItems: 'center', gap: px2dp._px2dp(16) },
    avatar: { width: 48, height: 48, borderRadius: 24 },
    box: {
      marginTop: 80,
      paddingHorizontal: 24,
      paddingTop: 52,
      paddingBottom: 28,
      borderWidth: 1,
      borderColor: colors.theme,
      borderRadius: 16,
    },
    heading: { position: 'absolute', top: -30, alignSelf: 'center', width: 250, height: 60 },
    button: { position: 'absolute', left: 0, bottom: 0, width: 750, height: 150, alignItems: 'center', justifyContent: 'center' },
  }),
});
