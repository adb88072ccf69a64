/*
 * Draws a single fixed-height row whose content follows the status of an observable invite
 * preview. Status 1 shows a spinner, 2 shows the message held in the info, and 3 shows the avatar
 * and shortened name of the inviter; status 0 leaves the row empty and without its background. The
 * component keeps no state and changes nothing, so whoever owns the preview decides when the row
 * moves on.
 */
import { observer } from 'mobx-react-lite';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { hostApp } from '~/host/app';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { ToviIcon } from '~/theme/icons/ToviIcon';
import { Text } from '~/theme/Text';
import type { InvitePreview } from './AuthFormState';

/** Who the typed invite code belongs to. */
export const InviterBox = observer(function InviterBox({ inviteOb: { status, info } }: { inviteOb: InvitePreview }) {
  // Only the first character of the name is drawn: "Anna" becomes "A**", and a missing or empty
  // name becomes "**". Spreading the string splits it by code points, so a leading emoji made of a
  // surrogate pair isn't cut in half.
  return (
    <View style={[styles.box, status !== 0 && styles.filled]}>
      {status === 1 && <ActivityIndicator size="small" color={colors.content} />}
      {status === 2 && (
        <>
          <ToviIcon name="shanchu" size={16} color="#E64340" />
          <Text numberOfLines={2} style={styles.message}>
            {info.msg}
          </Text>
        </>
      )}
      {status === 3 && (
        <>
          <ToviIcon name="dengluchenggong" size={18} color="#3DB34A" />
          <Image source={info.avatar ? { uri: info.avatar } : Images.default_icon} style={styles.avatar} />
          <View>
            <Text style={styles.name}>{`${[...(info.username ?? '')][0] ?? ''}**`}</Text>
            <Text style={styles.message}>邀请您加入{hostApp.displayName}</Text>
          </View>
        </>
      )}
    </View>
  );
});

/**
 * The height doesn't depend on the status, so content that arrives later doesn't push the rest of
 * the form down.
 */
const styles = StyleSheet.create({
  box: {
    height: 46,
    marginTop: 8,
    paddingHorizontal: 12,
    borderRadius: 10,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
  },
  filled: { backgroundColor: colors.divider },
  avatar: { width: 32, height: 32, borderRadius: 16 },
  name: { fontSize: 13, lineHeight: 18 },
  message: { fontSize: 12, lineHeight: 17, color: colors.textColor66, flexShrink: 1 },
});
