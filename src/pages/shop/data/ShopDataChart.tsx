/*
 * Draws one trend as an SVG: a filled area, a base line, the curve and a thinned row of labels.
 * The values are turned into time order, placed by chartPoints in the box inside the edges,
 * shifted by those edges and joined by smoothPath. The component is memoised, so it rests as long
 * as it gets the same trend object and width.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path, Text as SvgText } from 'react-native-svg';
import { Diment } from '~/host/metrics';
import { colors } from '~/theme/colors';
import { chartPoints, smoothPath } from './chartPath';
import type { ShopDataTrend } from './trends';

const height = 200;
const edge = { side: 20, top: 20, bottom: 30 };
/** More would run into each other. */
const mostLabels = 6;

/** A trend as a smooth line, in time from left to right. */
export const ShopDataChart = memo(function ShopDataChart({ trend, width = Diment.size.width }: { trend?: ShopDataTrend; width?: number }) {
  if (!trend) return null;
  const { labels, values } = trend;
  const inner = { width: width - 2 * edge.side, height: height - edge.top - edge.bottom };
  // Values come newest first but the labels oldest first. The copy is needed because reverse works
  // in place and would turn round the trend's own array.
  const points = chartPoints([...values].reverse(), inner.width, inner.height).map(({ x, y }) => ({ x: x + edge.side, y: y + edge.top }));
  // Empty when there are no values; the area and the curve are then skipped and the base line
  // remains.
  const line = smoothPath(points);
  const floor = height - edge.bottom;
  // Rounded up to stay within six labels: 30 labels give step 5 and show six, 7 labels give step 2
  // and show four.
  const step = Math.ceil(labels.length / mostLabels);
  return (
    <View style={styles.chart}>
      <Svg width={width} height={height}>
        {line !== '' && <Path d={`${line}L${width - edge.side},${floor}L${edge.side},${floor}Z`} fill="#FDEEEB" />}
        <Path d={`M${edge.side},${floor}H${width - edge.side}`} stroke={colors.lineColor} />
        {line !== '' && <Path d={line} fill="none" stroke={colors.theme} strokeWidth={2} />}
        {labels.map((label, index) => {
          if (index % step > 0) return null;
          // A single label stands in the middle, since index / (length - 1) would divide zero by
          // zero.
          const x = edge.side + (labels.length > 1 ? index / (labels.length - 1) : 0.5) * inner.width;
          return (
            <SvgText
              // biome-ignore lint/suspicious/noArrayIndexKey: a label is known by its place
              key={index}
              x={x}
              y={height - 12}
              fontSize={10}
              fontFamily="sans-serif"
              fill={colors.content}
              textAnchor="middle"
            >
              {label}
            </SvgText>
          );
        })}
      </Svg>
    </View>
  );
});

const styles = StyleSheet.create({ chart: { height } });
