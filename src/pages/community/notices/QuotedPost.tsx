/*
 * Shows a post in a small box: its author with a picture of 20 by 20, and one line of its content.
 * The type asks only for the user and the content, so a caller can pass these two without the rest
 * of the feed. An author without a picture gets the default one.
 */
import { StyleSheet, View } from 'react-native';
import { PlainImage } from '~/component/image/PlainImage';
import { settings } from '~/config/settings';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import type { AuditNotice } from '../socialService';

/** The post that a notice is about. */
export const QuotedPost = ({ post: { user, content } }: { post: Pick<AuditNotice['feed'], 'user' | 'content'> }) => (
  <View style={styles.box}>
    <View style={styles.author}>
      <PlainImage source={user.avatar || settings.defaultAvatar} style={styles.avatar} />
      <Text numberOfLines={1} style={styles.name}>
        {user.nickname}
      </Text>
    </View>
    <Text numberOfLines={1} style={styles.text}>
      {content}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  box: { marginTop: 10, padding: 10, borderRadius: 6, backgroundColor: colors.minebg },
  author: { flexDirection: 'row', alignItems: 'center' },
  avatar: { width: 20, height: 20, borderRadius: 10 },
  name: { flex: 1, marginLeft: 6, fontSize: 12, color: colors.textColor66 },
  text: { marginTop: 6, fontSize: 13, lineHeight: 20 },
});
