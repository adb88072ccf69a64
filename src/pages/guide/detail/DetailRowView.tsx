import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GoodItem } from '~/component/goodsList/GoodItem';
import { Image } from '~/component/image/Image';
import { SeparatorLine } from '~/component/rows/SeparatorLine';
import { GoodItemType } from '~/config/goodsLayouts';
import { Diment } from '~/host/metrics';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import type { DetailRow } from './detailRows';

/** Heights of the pictures seen so far, as parts of their width; 0 for one that can't be shown. */
export type PictureHeights = Map<string, number>;

interface DetailImageProps {
  address: string;
  heights: PictureHeights;
}

/** A picture of the description, with its own proportions. A row that comes back must not change its height again. */
function DetailImage({ address, heights }: DetailImageProps) {
  const [height, setHeight] = useState(heights.get(address) ?? 1);
  const learn = (known: number) => {
    heights.set(address, known);
    setHeight(known);
  };
  if (height === 0) return null;
  const { width } = Diment.size;
  return (
    <Image
      source={address}
      onLoad={({ source }) => learn(source.height / source.width || 1)}
      onError={() => learn(0)}
      style={{ width, height: width * height }}
    />
  );
}

export function DetailRowView({ row, heights }: { row: DetailRow; heights: PictureHeights }) {
  switch (row.type) {
    case 'title':
      return <SeparatorLine text={row.text} textStyle={styles.title} />;
    case 'picture':
      return <DetailImage key={row.address} address={row.address} heights={heights} />;
    case 'goods':
      return (
        <View style={styles.pair}>
          {row.goods.map((goods, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the cells are reused for other goods
            <View key={place}>
              {goods.item_id ? <GoodItem data={goods} type={GoodItemType.SearchV} /> : <View style={styles.placeholder} />}
            </View>
          ))}
        </View>
      );
  }
}

const styles = StyleSheet.create({
  ...px2dp({
    pair: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 20 },
    placeholder: { width: 345, height: 520, marginBottom: 20, borderRadius: 12, backgroundColor: colors.colorEeeeee },
  }),
  title: { color: colors.content },
});
