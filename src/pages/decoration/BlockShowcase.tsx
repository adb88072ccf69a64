/*
 * Draws the blocks of decorated pages below one another, each under its caption, from a fixed list
 * of caption and element pairs. Blocks with several looks go through `variants`, which adds one
 * entry per `type`. The list is built once when the module loads, so the same elements and sample
 * configurations serve every render.
 */
import { Fragment, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CategoryGrid } from '~/pages/guide/CategoryGrid';
import { SortBar } from '~/pages/guide/SortBar';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { AdBanner, MainBanner } from './blocks/Banner';
import { EyesNav } from './blocks/EyesNav';
import { HeadLine } from './blocks/HeadLine';
import { HeadSideslip } from './blocks/HeadSideslip';
import { HorizontalGoodList } from './blocks/HorizontalGoodList';
import { PicBox } from './blocks/PicBox';
import { RushToBuy } from './blocks/RushToBuy';
import { blockSamples, pictureBoxSamples } from './blocks/samples';
import { slideTabs } from './blocks/slideTabs';
import { TopNav } from './blocks/TopNav';

const sortList = [
  { field: '', name: '综合' },
  { field: 'total_sales', name: '销量' },
  { field: 'price', name: '价格' },
] as const;

/** White texts and icons need the colour that the head of a page has. */
const OnHead = ({ children }: { children: ReactNode }) => <View style={styles.head}>{children}</View>;

/**
 * `type` counts from 0 but the caption from 1: 头部侧滑 with a count of 2 gives 头部侧滑-1 for type 0 and
 * 头部侧滑-2 for type 1.
 */
const variants = (caption: string, count: number, draw: (type: number) => ReactNode) =>
  Array.from({ length: count }, (_, type) => [`${caption}-${type + 1}`, draw(type)] as const);

/**
 * Captions must be unique, because the page uses them as React keys; the number that `variants`
 * appends keeps its entries apart. A picture box type without a sample gets an empty
 * configuration.
 */
const blocks: (readonly [caption: string, block: ReactNode])[] = [
  ['分类模块', <CategoryGrid key="grid" data={slideTabs().slice(0, 8)} />],
  ['排序列表', <SortBar key="sort" sortList={sortList} />],
  ...variants('头部侧滑', 2, type => (
    <OnHead>
      <HeadSideslip config={blockSamples.slideTabs} type={type} />
    </OnHead>
  )),
  ['横向商品板块', <HorizontalGoodList key="row" config={blockSamples.goodsRow} />],
  ['主轮播图', <MainBanner key="main" config={blockSamples.mainBanner} />],
  ['广告位', <AdBanner key="ad" config={blockSamples.adBanner} />],
  ...variants('图片排列', 5, type => <PicBox config={pictureBoxSamples[type] ?? []} type={type} />),
  ...variants('顶部导航', 4, type => (
    <OnHead>
      <TopNav config={blockSamples.topNav} type={type} />
    </OnHead>
  )),
  ...variants('多眼导航', 4, type => <EyesNav config={blockSamples.entries} type={type} />),
  ['头条播报', <HeadLine key="news" />],
  ['限时抢购', <RushToBuy key="flash" />],
];

/** For developers: the blocks of decorated pages with sample configurations. */
const BlockShowcase = () => (
  <ScrollView style={styles.page}>
    {blocks.map(([caption, block]) => (
      <Fragment key={caption}>
        <Text style={styles.caption}>{caption}</Text>
        {block}
      </Fragment>
    ))}
  </ScrollView>
);
export default BlockShowcase;

/**
 * May stand below `blocks` although `OnHead` uses it: the list only creates elements, and `OnHead`
 * reads the styles when it is rendered, after the module has loaded.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  caption: { marginVertical: 20, fontSize: 18, fontWeight: '600', textAlign: 'center' },
  head: { backgroundColor: colors.theme },
});
