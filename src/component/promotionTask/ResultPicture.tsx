/*
 * Draws a medal as vector shapes in a fixed 95 by 58 space, which the viewBox scales to the given
 * width and height. The kind picks colours and sign; the shapes stay the same.
 */
import Svg, { Circle, Path } from 'react-native-svg';

/**
 * Both signs are drawn around the circles' centre at 47.5, 29. The tick, for example, runs from
 * 37,30 over 44,37 to 58,22.
 */
const looks = {
  taken: { colour: '#FF9B0A', halo: '#FFE3AE', sign: 'M37 30l7 7 14-15' },
  refused: { colour: '#A9AEB8', halo: '#E3E6EB', sign: 'M39 20l17 17M56 20L39 37' },
};
/**
 * Painted before the circles, so the halo covers the inner ends of the two lowest strokes.
 */
const confetti = 'M6 33l7-4M12 13l6 3M84 13l-6 4M82 31l8 3M24 47l3-5M70 46l-3-5';

/** A medal with a tick or a cross. */
export function ResultPicture({ kind, width, height }: { kind: keyof typeof looks; width: number; height: number }) {
  const { colour, halo, sign } = looks[kind];
  return (
    <Svg width={width} height={height} viewBox="0 0 95 58">
      <Path d={confetti} stroke={colour} strokeWidth={3} strokeLinecap="round" />
      <Circle cx={47.5} cy={29} r={28} fill={halo} />
      <Circle cx={47.5} cy={29} r={22} fill={colour} />
      <Path d={sign} stroke="#fff" strokeWidth={5} strokeLinecap="round" strokeLinejoin="round" fill="none" />
    </Svg>
  );
}
