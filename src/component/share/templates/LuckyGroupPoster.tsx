/*
 * Draws the poster of a lucky group-buy for both local-life and mall goods, with `isOTO` choosing
 * between the two layouts. Local life shows who shares and the title above the prices; the mall
 * shows the reward and the title below them. Band, goods picture and the row with group size and
 * code are common to both, and `Template` captures the result.
 */
import { StyleSheet, View } from 'react-native';
import { CapturePicture } from '~/component/CaptureFrame';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { CodeColumn, Divider, fittedSize, Gradient, ListPrice, Price, RoundPicture, shownPrice } from './parts';
import { Template, type TemplateProps } from './Template';

export function LuckyGroupPoster({ shareOptions, ...rest }: TemplateProps) {
  // Empty for a missing or zero price, and then the whole price line goes, list price included.
  // `GoodsPoster` prints a 0 in that case.
  const price = shownPrice(shareOptions.price);
  // Kept in a variable because its length also sets its font size. The four fixed characters leave
  // room for three digits at size 22; with 1000 people the text has 8 characters and gets 160 / 8
  // = 20.
  const joined = `${shareOptions.joinNum}人已参团`;
  // Both sizes have the same proportions: 240 by 464 is 0.64 of 375 by 725.
  return (
    <Template {...rest} size={[375, 725]} reported={[240, 464]}>
      <CapturePicture source={shareOptions.shareTopBg} style={styles.band} />
      <CapturePicture source={shareOptions.goodsPic} style={styles.goods} />
      <View style={styles.block}>
        {shareOptions.isOTO && (
          <>
            <View style={styles.sharer}>
              <RoundPicture source={shareOptions.avatar} size={32} />
              <Text numberOfLines={1} style={styles.sharerName}>
                {shareOptions.nickname}
              </Text>
              <Text style={styles.sharerText}>给你分享了幸运拼团</Text>
            </View>
            <Text numberOfLines={2} style={styles.title}>
              {shareOptions.title}
            </Text>
          </>
        )}
        {price !== '' && (
          <Text numberOfLines={1} style={styles.prices}>
            <ListPrice text={shownPrice(shareOptions.originalPrice)} label="原价：" style={styles.listPrice} />
            <Text style={styles.label}>{'\u2003 团购价'}</Text>
            <Price text={price} size={30} room={203} />
          </Text>
        )}
        {!shareOptions.isOTO && (
          <>
            <Text style={styles.reward}>助力红包：￥{shareOptions.rewardAmount}</Text>
            <Text numberOfLines={2} style={[styles.title, styles.mallTitle]}>
              {shareOptions.title}
            </Text>
          </>
        )}
        <View style={styles.bottom}>
          <View style={styles.group}>
            <Text style={styles.total}>{shareOptions.totalNum}人成团</Text>
            <Gradient style={styles.pill}>
              <Text numberOfLines={1} style={[styles.joined, { fontSize: fittedSize(joined, 22, 160) }]}>
                {joined}
              </Text>
            </Gradient>
          </View>
          <Divider style={styles.divider} />
          <CodeColumn options={shareOptions} />
        </View>
      </View>
    </Template>
  );
}

/**
 * Band and picture take 421 of the 725, which leaves the block 304, or 274 inside its padding. The
 * automatic top margin of `bottom` pushes the code row to the lower edge, however much stands
 * above it. In the sharer line the name may shrink and the text after it may not, so a long
 * nickname is cut and the message stays whole.
 */
const styles = StyleSheet.create({
  band: { width: 375, height: 46 },
  goods: { width: 375, height: 375 },
  block: { flex: 1, padding: 15 },
  sharer: {
    width: 341,
    marginBottom: 6,
    padding: 3,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 3,
    backgroundColor: 'rgba(244, 112, 86, 0.1)',
  },
  sharerName: { flexShrink: 1, marginLeft: 8, fontSize: 15, color: '#D98777' },
  sharerText: { flexShrink: 0, fontSize: 15, color: '#D98777' },
  title: { fontSize: 16, lineHeight: 22 },
  mallTitle: { height: 46 },
  prices: { lineHeight: 40 },
  listPrice: { fontSize: 13 },
  label: { fontSize: 14 },
  reward: { marginBottom: 4, fontSize: 14, lineHeight: 20, color: colors.theme },
  bottom: { marginTop: 'auto', flexDirection: 'row', alignItems: 'center' },
  group: { flex: 1, alignItems: 'center' },
  total: { fontSize: 16 },
  pill: { marginTop: 10, paddingHorizontal: 12, paddingVertical: 6, borderRadius: 22 },
  joined: { lineHeight: 30, fontWeight: '600', color: '#fff' },
  divider: { height: 121 },
});
