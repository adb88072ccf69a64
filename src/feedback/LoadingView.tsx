/*
 * Offers two busy indicators. `LoadingView` is a spinner box that fills its place in a screen's
 * layout, with an optional text. Its `Default` member, which the `Loading` overlay mounts, is a
 * configured animation centred over its parent.
 */
import { observer } from 'mobx-react-lite';
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { appStore } from '~/core/appStore';
import { Diment } from '~/host/metrics';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { loadingAnimations } from './loadingAnimations';

interface LoadingViewProps {
  text?: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * An empty text counts as none: nothing is drawn under the spinner, and the accessible label falls
 * back to the general one.
 */
function LoadingBox({ text, style }: LoadingViewProps) {
  return (
    <View style={[styles.fill, style]} role="progressbar" aria-label={text || '加载中'}>
      <View style={styles.box}>
        <ActivityIndicator size="large" color={colors.mainColor} />
        {text ? <Text style={styles.text}>{text}</Text> : null}
      </View>
    </View>
  );
}

/**
 * Worked out once and used for both the drawing and the margins that centre it, so the two can't
 * drift apart.
 */
const animationSize = px2dp._px2dp(128);

/** The animation that the operator chose. */
const LoadingAnimation = observer(function LoadingAnimation(_: LoadingViewProps) {
  // A setting with no matching animation falls back to entry 0.
  const Animation = loadingAnimations[appStore.appConfig.loadingAnimation] ?? loadingAnimations[0];
  return (
    <View style={styles.centre} role="progressbar" aria-label="加载中">
      <Animation size={animationSize} />
    </View>
  );
});

/** A dark box with a spinner, for a screen's own layout. */
export const LoadingView = Object.assign(LoadingBox, { Default: LoadingAnimation });

/**
 * With a width of 360 the box is 108 wide and at least as high; a longer text makes it grow
 * downwards.
 */
const boxSide = Diment.size.width * 0.3;
const styles = StyleSheet.create({
  fill: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  box: {
    width: boxSide,
    minHeight: boxSide,
    padding: 10,
    borderRadius: 10,
    backgroundColor: 'rgba(55,55,55,0.7)',
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { marginTop: 20, color: '#ffffff', textAlign: 'center' },
  centre: {
    position: 'absolute',
    top: '50%',
    left: '50%',
    width: animationSize,
    height: animationSize,
    marginTop: -animationSize / 2,
    marginLeft: -animationSize / 2,
  },
});
