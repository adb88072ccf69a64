/*
 * Draws a pill-shaped button that keeps no state: label and colours follow `isFollowed`, and a
 * press goes to `onPress`, so the look changes when the owner passes a new value.
 */
import { StyleSheet } from 'react-native';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

interface FollowButtonProps {
  isFollowed: boolean;
  /** What it says then. */
  followedText?: string;
  onPress: () => void;
}

export const FollowButton = ({ isFollowed, followedText = '已关注', onPress }: FollowButtonProps) => (
  <Touchable accessibilityRole="button" onPress={onPress} containerStyle={[styles.button, isFollowed && styles.followed]}>
    <Text style={[styles.text, isFollowed && styles.followedText]}>{isFollowed ? followedText : '关注'}</Text>
  </Touchable>
);

/**
 * Later entries of a style array win, so the followed variants replace colours and leave the size
 * alone.
 */
const styles = StyleSheet.create({
  button: {
    minWidth: 62,
    height: 28,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: '#F09128',
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
  },
  followed: { borderColor: '#CCCCCC' },
  text: { fontSize: 13, color: '#F09128' },
  followedText: { color: '#888888' },
});
