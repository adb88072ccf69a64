import { NavigationContext } from '@react-navigation/native';
import { type ComponentProps, type ReactNode, useContext } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { statusBarHeight } from '~/host/metrics';
import { colors } from '~/theme/colors';
import { ControlIcon } from '~/theme/icons/ControlIcon';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

type AnimatedStyle = ComponentProps<typeof Animated.View>['style'];

interface BarProps {
  title?: string;
  /** Of the title and of the back arrow. */
  color?: string;
  leftComponent?: ReactNode;
  centerComponent?: ReactNode;
  rightComponent?: ReactNode;
  /** May hold animated values. */
  containerStyle?: AnimatedStyle;
  /** Start below the status bar. */
  safe?: boolean;
  /** Lie over the content. */
  float?: boolean;
}

export interface HeaderProps extends BarProps {
  /** Text after the back arrow. */
  leftText?: string;
  /** What the back arrow does instead of closing the screen. */
  onBack?: () => void;
  /** May hold animated values. */
  centerContainerStyle?: AnimatedStyle;
}

function Bar({ containerStyle, safe = false, float = false, children }: BarProps & { children: ReactNode }) {
  return (
    <Animated.View style={[styles.bar, containerStyle, float && styles.float, safe && { marginTop: statusBarHeight() }]}>
      <View style={styles.row}>{children}</View>
    </Animated.View>
  );
}

function Title({ title = '', color }: BarProps) {
  return (
    <Text numberOfLines={1} style={[styles.title, color ? { color } : undefined]}>
      {title}
    </Text>
  );
}

interface BackControlProps extends Pick<HeaderProps, 'leftText' | 'onBack'> {
  color: string;
  spaceRight: number;
}

function BackControl({ color, leftText, onBack, spaceRight }: BackControlProps) {
  const navigation = useContext(NavigationContext);
  // A second tap comes while the screen still slides out, and would close the one below it.
  const back = () => {
    if (!navigation?.isFocused()) return;
    if (onBack) onBack();
    else navigation.goBack();
  };
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel="返回"
      onPress={back}
      containerStyle={[styles.back, { paddingRight: spaceRight }]}
    >
      <View style={styles.reach} />
      <ControlIcon name="angle-left" size={25} color={color} />
      {leftText ? <Text style={[styles.leftText, { color }]}>{leftText}</Text> : null}
    </Touchable>
  );
}

/** The two kits' headers differ only in the room right of the back arrow. */
function KitHeader({ spaceRight, ...props }: HeaderProps & { spaceRight: number }) {
  const { color = colors.font, leftText, onBack, leftComponent, centerComponent, rightComponent, centerContainerStyle } = props;
  return (
    <Bar {...props}>
      <View style={styles.side}>
        {leftComponent === undefined ? (
          <BackControl color={color} leftText={leftText} onBack={onBack} spaceRight={spaceRight} />
        ) : (
          leftComponent
        )}
      </View>
      <Animated.View style={[styles.center, centerContainerStyle]}>
        {centerComponent ?? <Title title={props.title} color={color} />}
      </Animated.View>
      <View style={[styles.side, styles.right]}>{rightComponent}</View>
    </Bar>
  );
}

export const Header = (props: HeaderProps) => <KitHeader {...props} spaceRight={15} />;
export const ShopHeader = (props: HeaderProps) => <KitHeader {...props} spaceRight={0} />;

/** A bar without a back arrow, whose centre takes all the room that the sides leave. */
export function SimpleHeader(props: BarProps) {
  return (
    <Bar {...props}>
      {props.leftComponent}
      <View style={styles.rest}>{props.centerComponent ?? <Title {...props} />}</View>
      {props.rightComponent}
    </Bar>
  );
}

const styles = StyleSheet.create(
  px2dp({
    bar: { backgroundColor: colors.mainColor },
    float: { position: 'absolute', top: 0, left: 0, width: '100%', zIndex: 999 },
    row: { height: 88, paddingHorizontal: 20, flexDirection: 'row', alignItems: 'center' },
    side: { flex: 1, alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center' },
    right: { justifyContent: 'flex-end' },
    center: { flex: 3 },
    rest: { flex: 1 },
    title: { fontSize: 16, fontWeight: 'bold', textAlign: 'center' },
    back: { flexDirection: 'row', alignItems: 'center' },
    // In place of `hitSlop`, which a browser does not know.
    reach: { position: 'absolute', top: px2dp._not(-15), bottom: px2dp._not(-15), left: px2dp._not(-15), right: px2dp._not(-15) },
    leftText: { marginLeft: 10, fontSize: 14 },
  }),
);
