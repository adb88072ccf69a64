import { StyleSheet, View } from 'react-native';
import { Diment } from '~/host/metrics';
import { px2dp } from '~/theme/px2dp';
import type { BlockProps } from './blockTypes';
import { LinkImage } from './LinkImage';

/** By type: the columns from left to right, each with the places of its pictures in the configuration. */
const arrangements = [[[1]], [[1], [2]], [[1], [2], [3]], [[1], [2, 3]], [[1, 3], [2]]];

const defaultHeight = 0.24 * Diment.size.width;

/** One to three linked pictures side by side. */
export function PicBox({ config, type = 0, pageType }: BlockProps) {
  const columns = arrangements[type] ?? [];
  const width = px2dp._px2dp(750 / columns.length);
  const spaced = config[0]?.config.switch === 'true';
  return (
    <View style={[styles.row, spaced ? styles.spaced : styles.joined]}>
      {columns.map(places => (
        <View key={places[0]} style={[styles.column, { width }]}>
          {places.map(place => {
            const prop = config[place];
            if (!prop) return null;
            const height = px2dp._px2dp(Number(prop.config.image_height) || defaultHeight);
            return (
              <LinkImage
                key={place}
                info={{ ...prop.config, businessType: prop.businessType }}
                style={{ width, height }}
                pageType={pageType}
                componentType="pixbox"
              />
            );
          })}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  spaced: { marginTop: px2dp._px2dp(20) },
  // Closes the hairline that rounding leaves under the block above.
  joined: { marginTop: -1 },
  column: { justifyContent: 'space-between' },
});
