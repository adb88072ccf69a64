/*
 * Draws the loading animations as SVG pictures inside `Moving`, which gets a duration and a curve.
 * A curve is a pure function from the time within a round, 0 to 1, to a shift, scale, turn or
 * opacity. The small functions of time at the top shape the hop and are shared by the bag and its
 * shadow, so the two stay in step as long as their durations are equal.
 */
import { View } from 'react-native';
import Svg, { Circle, Defs, Ellipse, LinearGradient, Path, Rect, Stop } from 'react-native-svg';
import { colors } from '~/theme/colors';
import { Moving } from './Moving';

interface AnimationProps {
  size: number;
}

// One hop: pressed down on the ground for a quarter of the time, in the air for the rest.
const ground = 0.25;
/**
 * The part of the time in the air, again from 0 to 1. It stays 0 on the ground; at time 0.625 it
 * is 0.5.
 */
const flight = (time: number) => Math.max(0, (time - ground) / (1 - ground));
/**
 * A parabola, as for a thrown thing: 0 at take-off and landing, 1 at time 0.625.
 */
const height = (time: number) => 4 * flight(time) * (1 - flight(time));
/**
 * Half a sine wave, fully pressed at time 0.125 and back to 0 at take-off.
 */
const squash = (time: number) => (time < ground ? Math.sin((time / ground) * Math.PI) : 0);
/**
 * 0.5 at take-off and landing, where the bag is fastest, and 0 at the top. The factor is needed
 * because `flight` is 0 on the ground, which would count as 0.5.
 */
const stretch = (time: number) => Math.abs(flight(time) - 0.5) * (time < ground ? 0 : 1);

/** A shopping bag that hops. */
function HoppingBag({ size }: AnimationProps) {
  // Pictures are drawn on a grid of 64, but shifts apply to the view around them. At size 128 a
  // unit is 2, so a hop of 15 units rises by 30.
  const unit = size / 64;
  const bag = (time: number) => ({
    translateY: -15 * unit * height(time) + 3.2 * unit * squash(time),
    scaleX: 1 + 0.14 * squash(time) - 0.08 * stretch(time),
    scaleY: 1 - 0.16 * squash(time) + 0.08 * stretch(time),
  });
  // Fainter and smaller the higher the bag is: at the top the opacity is 0.08 and the width 0.6.
  const shadow = (time: number) => ({
    opacity: 0.2 - 0.12 * height(time),
    scaleX: 1 + 0.12 * squash(time) - 0.4 * height(time),
  });
  return (
    <View style={{ width: size, height: size }}>
      <Moving duration={900} curve={shadow}>
        <Svg width={size} height={size} viewBox="0 0 64 64">
          <Ellipse cx={32} cy={59} rx={16} ry={2.6} fill={colors.font} />
        </Svg>
      </Moving>
      <Moving duration={900} curve={bag}>
        <Svg width={size} height={size} viewBox="0 0 64 64">
          <Defs>
            <LinearGradient id="hoppingBag" x1="0" y1="0" x2="0" y2="1">
              <Stop offset="0" stopColor="#FF8A5C" />
              <Stop offset="1" stopColor={colors.theme} />
            </LinearGradient>
          </Defs>
          <Path d="M25 31v-5a7 7 0 0 1 14 0v5" fill="none" stroke={colors.deepMainColor} strokeWidth={3.2} strokeLinecap="round" />
          <Path
            d="M19.5 29h25a2.5 2.5 0 0 1 2.5 2.3l1.7 21.9a4.5 4.5 0 0 1-4.5 4.8H19.8a4.5 4.5 0 0 1-4.5-4.8L17 31.3A2.5 2.5 0 0 1 19.5 29z"
            fill="url(#hoppingBag)"
          />
          <Circle cx={26.5} cy={39} r={2} fill="#fff" />
          <Circle cx={37.5} cy={39} r={2} fill="#fff" />
          <Path d="M26 45.5c3 4.3 9 4.3 12 0" fill="none" stroke="#fff" strokeWidth={2.6} strokeLinecap="round" />
        </Svg>
      </Moving>
    </View>
  );
}

/**
 * Whole turns only, so that the end of a round looks like its start and no jump shows.
 */
const turn = (time: number) => ({ rotate: 360 * time });
const turnBack = (time: number) => ({ rotate: -720 * time });
/**
 * The square makes both halves of the sine wave positive: two beats a round, at times 0.25 and
 * 0.75, each up to 1.13 and never below 1.
 */
const beat = (time: number) => ({ scale: 1 + 0.13 * Math.sin(time * 2 * Math.PI) ** 2 });

/** Two arcs that run around a beating heart. */
function RingedHeart({ size }: AnimationProps) {
  return (
    <View style={{ width: size, height: size }}>
      <Moving duration={1500} curve={turn}>
        <Svg width={size} height={size} viewBox="0 0 64 64">
          <Circle cx={32} cy={32} r={26} fill="none" stroke={colors.theme} strokeWidth={4} strokeLinecap="round" strokeDasharray="104 60" />
        </Svg>
      </Moving>
      <Moving duration={1500} curve={turnBack}>
        <Svg width={size} height={size} viewBox="0 0 64 64">
          <Circle
            cx={32}
            cy={32}
            r={19}
            fill="none"
            stroke={colors.mainColor}
            strokeWidth={3.2}
            strokeLinecap="round"
            strokeDasharray="44 76"
          />
        </Svg>
      </Moving>
      <Moving duration={1500} curve={beat}>
        <Svg width={size} height={size} viewBox="0 0 64 64">
          <Path
            d="M32 40.5l-1.3-1.2C26.2 35.2 23.5 32.8 23.5 29.7c0-2.5 2-4.4 4.5-4.4 1.5 0 3 .7 4 1.9 1-1.2 2.5-1.9 4-1.9 2.5 0 4.5 1.9 4.5 4.4 0 3.1-2.7 5.5-7.2 9.6z"
            fill={colors.theme}
          />
        </Svg>
      </Moving>
    </View>
  );
}

/**
 * The colours serve as keys of the dots, too, so they must differ from each other.
 */
const dotColors = [colors.mainColor, colors.deepMainColor, colors.theme];

/** Three dots that jump one after the other. */
function DotWave({ size }: AnimationProps) {
  const unit = size / 64;
  return (
    <View style={{ width: size, height: size }}>
      {dotColors.map((color, index) => {
        // Each dot runs 0.14 of a round behind the one before. The 1 is added because `%` keeps
        // the sign: at time 0 the last dot is at 0.72, not -0.28. Negative halves of the wave
        // become a rest on the ground, and must do so before the power, which would give NaN for
        // them.
        const jump = (time: number) => Math.max(0, Math.sin(((time - index * 0.14 + 1) % 1) * 2 * Math.PI)) ** 1.5;
        const curve = (time: number) => ({ translateY: -14 * unit * jump(time), scale: 0.86 + 0.2 * jump(time) });
        return (
          <Moving key={color} duration={1100} curve={curve}>
            <Svg width={size} height={size} viewBox="0 0 64 64">
              <Rect x={7 + 19 * index} y={32} width={12} height={12} rx={6} fill={color} />
            </Svg>
          </Moving>
        );
      })}
    </View>
  );
}

/** By the operator's choice in `appConfig.loadingAnimation`. */
export const loadingAnimations = [HoppingBag, RingedHeart, DotWave] as const;
