/*
 * Lays out one notice as a card: a head row with the picture, the name above the time and an
 * optional element at the right, then whatever children the caller passes. It keeps no state and
 * loads nothing, so all texts must arrive ready to show.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlainImage } from '~/component/image/PlainImage';
import { settings } from '~/config/settings';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';

interface NoticeCardProps {
  /**
   * May be empty: the default picture from the settings is shown then.
   */
  avatar: string;
  name: string;
  time: string;
  /** At the right of the name. */
  side?: ReactNode;
  children?: ReactNode;
}

/** A card about who did something, and when. */
export const NoticeCard = ({ avatar, name, time, side, children }: NoticeCardProps) => (
  <View style={styles.card}>
    <View style={styles.head}>
      <PlainImage source={avatar || settings.defaultAvatar} style={styles.avatar} />
      <View style={styles.names}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <Text style={styles.time}>{time}</Text>
      </View>
      {side}
    </View>
    {children}
  </View>
);

/**
 * The names column takes the width that is left, so a long name is cut to one line and leaves room
 * for side.
 */
const styles = StyleSheet.create({
  card: { marginTop: 10, marginHorizontal: 10, padding: 12, borderRadius: 8, backgroundColor: colors.elbg },
  head: { flexDirection: 'row', alignItems: 'center', marginBottom: 8 },
  avatar: { width: 40, height: 40, borderRadius: 20 },
  names: { flex: 1, marginHorizontal: 10 },
  name: { fontSize: 15, lineHeight: 22 },
  time: { fontSize: 12, lineHeight: 18, color: colors.content },
});
