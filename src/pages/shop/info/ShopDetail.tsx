/*
 * Shows a single picture, a carousel, a text or HTML, as chosen by the title in the route's
 * parameters. The title is looked up in `kinds`, and the kind decides which parameter is read, how
 * it is laid out and what ground lies behind it. The only state is the place of the current slide,
 * which the carousel reports for the counter.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BannerCarousel } from '~/component/BannerCarousel';
import { HtmlContentView } from '~/component/HtmlContentView';
import { Image } from '~/component/image/Image';
import { Video } from '~/component/modals/Video';
import type { MediaEntry } from '~/component/pictures/MediaViewer';
import { ShopHeader } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { Diment } from '~/host/metrics';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { videoSnapshot } from '~/utils/videoSnapshot';

export interface ShopDetailParams {
  /** Also chooses how the content is shown. */
  title?: string;
  /**
   * Read for a logo or a document.
   */
  url?: string;
  /**
   * The slides of a carousel, in order.
   */
  data?: readonly MediaEntry[];
  /**
   * Plain text or HTML, depending on the kind.
   */
  content?: string;
}

type Kind = 'logo' | 'carousel' | 'text' | 'html' | 'document';

/**
 * The keys must equal the titles callers pass, letter for letter, as the same string is also shown
 * in the header. A new title needs an entry here to show any content.
 */
const kinds: Partial<Record<string, Kind>> = {
  店铺logo: 'logo',
  店铺图片: 'carousel',
  相关行业证书: 'carousel',
  店铺简介: 'text',
  用户须知: 'html',
  营业执照: 'document',
  身份证正面: 'document',
  身份证反面: 'document',
  手持身份证: 'document',
  法人授权书: 'document',
};

/**
 * Text and HTML have no entry and fall back to `colors.minebg`.
 */
const grounds: Partial<Record<Kind, string>> = { logo: colors.elbg, carousel: '#000', document: '#000' };

/** One item of what the back-office holds about the shop, in full. */
export default function ShopDetail({ route }: ScreenProps<{ ShopDetail: ShopDetailParams | undefined }, 'ShopDetail'>) {
  // The defaults let the screen draw without parameters, so nothing below has to deal with
  // undefined.
  const { title = '', url = '', data = [], content = '' } = route.params ?? {};
  // Undefined for a title that isn't listed; then only the header is drawn, on the fallback
  // ground.
  const kind = kinds[title];
  return (
    <SafeAreaView contentBg={(kind && grounds[kind]) ?? colors.minebg}>
      <ShopHeader title={title} containerStyle={styles.white} />
      {kind === 'logo' && <Image source={url} style={styles.logo} />}
      {kind === 'document' && (
        <View style={styles.centre}>
          <Image source={url} style={styles.document} />
        </View>
      )}
      {kind === 'carousel' && <MediaCarousel media={data} />}
      {(kind === 'text' || kind === 'html') && (
        <ScrollView contentContainerStyle={styles.page}>
          <View style={styles.card}>
            {kind === 'html' ? (
              <HtmlContentView html={content} width={Diment.size.width - 2 * margin} />
            ) : (
              <Text style={styles.text}>{content}</Text>
            )}
          </View>
        </ScrollView>
      )}
    </SafeAreaView>
  );
}

/**
 * Stands outside the component, so the carousel gets the same function on every render. Videos
 * repeat and take their poster from `videoSnapshot`; any other type is drawn as a picture.
 */
const renderSlide = ({ item: { type, url } }: { item: MediaEntry }) => (
  <View style={styles.centre}>
    {type === 'video' ? (
      <Video source={url} poster={videoSnapshot(url, 100, 100)} repeat audioOnly containerStyle={styles.slide} />
    ) : (
      <Image source={url} style={styles.slide} />
    )}
  </View>
);

function MediaCarousel({ media }: { media: readonly MediaEntry[] }) {
  // Counts from 0, while the counter counts from 1: the second of five slides has index 1 and
  // shows 2/5.
  const [index, setIndex] = useState(0);
  return (
    <View style={styles.fill}>
      <BannerCarousel data={media} renderItem={renderSlide} autoplay={false} loop={false} onSnapToItem={setIndex} />
      <Text style={styles.counter}>{`${index + 1}/${media.length}`}</Text>
    </View>
  );
}

/**
 * Used as the page's padding and, twice, in the width for the HTML, so the two stay in step: on a
 * screen 390 wide the content gets 390 - 24 = 366.
 */
const margin = 12;

/**
 * The sizes of pictures and slides go through `px2dp` with a width of 375, which is also the width
 * of a slide; the other styles are used as written.
 */
const styles = StyleSheet.create({
  ...px2dp(
    {
      logo: { width: 250, height: 250, marginTop: 40, alignSelf: 'center' },
      document: { width: '100%', height: 272 },
      slide: { width: 375, height: 250 },
    },
    { uiWidthPx: 375 },
  ),
  white: { backgroundColor: colors.elbg },
  fill: { flex: 1 },
  centre: { flex: 1, justifyContent: 'center' },
  counter: { position: 'absolute', bottom: 30, alignSelf: 'center', fontSize: 15, color: '#fff' },
  page: { padding: margin },
  card: { borderRadius: 8, overflow: 'hidden', paddingVertical: 12, backgroundColor: colors.elbg },
  text: { paddingHorizontal: 12, fontSize: 14, lineHeight: 22 },
});
