/*
 * Shows an article inside ContentFrame, with its cover picture and its HTML text as the middle
 * part, and reports one view to the server.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { HtmlContentView } from '~/component/HtmlContentView';
import { Image } from '~/component/image/Image';
import { businessCollegeService } from '~/services/businessCollegeService';
import { px2dp } from '~/theme/px2dp';
import { ContentFrame, type ContentProps } from './ContentFrame';

export function SchoolArticleDetail({ info, shareConfig }: ContentProps) {
  const { id } = info;
  // Every display counts as a view.
  useEffect(() => {
    // Tied to the id alone, so the redraw when shareConfig arrives does not count again. A failed
    // report is dropped silently, as the article can be read without it.
    businessCollegeService.addPlayTimes({ id }).catch(() => {});
  }, [id]);
  return (
    <ContentFrame info={info} shareConfig={shareConfig} unit="次浏览">
      <Image source={info.cover_image} resizeMode="cover" style={styles.cover} />
      <View style={styles.text}>
        <HtmlContentView html={info.content} />
      </View>
    </ContentFrame>
  );
}

/**
 * The margin of -24 undoes the horizontal padding of 24 in ContentFrame's column; change the two
 * together.
 */
const styles = StyleSheet.create(
  px2dp({
    cover: { alignSelf: 'center', width: 700, height: 302, borderRadius: 12 },
    // As wide as the window.
    text: { marginTop: 24, marginHorizontal: -24 },
  }),
);
