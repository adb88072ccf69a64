/*
 * Draws one fan as a row of a list, with a picture, a shortened nickname, a tag, a date and two
 * counts. A tap hands the whole record back through the callback, so the row itself knows nothing
 * of where it leads.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FanRecord } from '~/services/userCenterTypes';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { datefmt } from '~/utils/format';
import { FanAvatar, FanCounts, FanTag } from './fanParts';

/** By characters: half an emoji would show as a broken sign. */
export function shortName(name = '') {
  // Array.from splits by code points, so an emoji stored as two UTF-16 units counts as one
  // character.
  const characters = Array.from(name);
  // Ten characters stay whole; eleven become the first ten and three dots.
  return characters.length > 10 ? `${characters.slice(0, 10).join('')}...` : name;
}

interface FanCellProps {
  data: FanRecord;
  /**
   * Only 0 matters: the first row gets the rounded top corners.
   */
  index: number;
  fansItemClick: (fan: FanRecord) => void;
}

/**
 * memo skips the render while data, index and fansItemClick keep their references, so the list
 * should pass a stable function, not one made per render.
 */
export const FanCell = memo(function FanCell({ data, index, fansItemClick }: FanCellProps) {
  return (
    <Touchable accessibilityRole="button" onPress={() => fansItemClick(data)} containerStyle={[styles.row, index === 0 && styles.first]}>
      <FanAvatar avatar={data.avatar} badge={data.levelIcon} size={46} fallback="upgradeZU" />
      <View style={styles.texts}>
        <View style={styles.line}>
          <Text numberOfLines={1} style={styles.name}>
            {shortName(data.nickname)}
          </Text>
          <FanTag tag={data.tag} />
          <Text style={styles.date}>{data.created_at ? datefmt(data.created_at, 'yyyy-MM-dd') : ''}</Text>
        </View>
        <FanCounts fan={data} />
      </View>
    </Touchable>
  );
});

const styles = StyleSheet.create({
  row: {
    marginHorizontal: 10,
    paddingHorizontal: 12,
    paddingVertical: 14,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.divider,
    backgroundColor: colors.elbg,
  },
  first: { borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  texts: { flex: 1, marginLeft: 12, gap: 8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { flexShrink: 1, fontSize: 15 },
  date: { flexShrink: 0, marginLeft: 'auto', fontSize: 12, color: colors.content },
});
