/*
 * Draws a visual index of the icons and images, each above its name. Glyphs and channel icons
 * share a horizontally scrolling row, and the pictures fill a wrapping grid. Glyphs and pictures
 * are listed from their sources' keys, so additions there appear by themselves, while the channel
 * types are written out by hand.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { ChannelIcon } from '~/component/ChannelIcon';
import { Image } from '~/component/image/Image';
import { kitImages } from '~/component/kitImages';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { ToviIcon } from '~/theme/icons/ToviIcon';
import glyphs from '~/theme/icons/toviGlyphs.json';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';

/**
 * Where both sets use the same name, the later spread wins and only the kitImages picture is
 * shown.
 */
const pictures = { ...Images, ...kitImages };

/**
 * Object.keys returns plain strings, so each glyph name is cast back to the key type that ToviIcon
 * expects.
 */
export default function Pictures() {
  return (
    <View>
      <ScrollView horizontal contentContainerStyle={styles.row}>
        {Object.keys(glyphs).map(name => (
          <View key={name} style={styles.cell}>
            <ToviIcon name={name as keyof typeof glyphs} />
            <Text numberOfLines={1} style={styles.name}>
              {name}
            </Text>
          </View>
        ))}
        {(['TM', 'TB', 'JD', 'JDZY'] as const).map(type => (
          <View key={type} style={styles.cell}>
            <ChannelIcon type={type} />
            <Text style={styles.name}>{type}</Text>
          </View>
        ))}
      </ScrollView>
      <View style={styles.grid}>
        {Object.entries(pictures).map(([name, source]) => (
          <View key={name} style={styles.cell}>
            <Image source={source} style={styles.picture} resizeMode="contain" />
            <Text numberOfLines={1} style={styles.name}>
              {name}
            </Text>
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * Cells have one fixed size in both the row and the grid. The grey behind each picture keeps white
 * or transparent artwork visible.
 */
const styles = StyleSheet.create(
  px2dp({
    row: { paddingVertical: 10 },
    grid: { flexDirection: 'row', flexWrap: 'wrap' },
    cell: { width: 150, height: 150, alignItems: 'center', justifyContent: 'center', padding: 8 },
    picture: { width: 96, height: 96, backgroundColor: '#ddd' },
    name: { marginTop: 6, fontSize: 9, color: colors.content },
  }),
);
