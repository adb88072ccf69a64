/*
 * Shows how many copies count towards a task, as a headline, a bar with one marker per tier and a
 * table of the single changes. All three draw on one LedgerStore, created here and loaded through
 * promotionTaskService. Its total stays undefined until a load has succeeded. Until then the
 * headline's place holds a wait or retry view, the bar stands at 0 and the table is left out. The
 * observers read the store while rendering, so they redraw by themselves when a load changes it.
 */
import { observer } from 'mobx-react-lite';
import { useLayoutEffect, useState } from 'react';
import { LayoutAnimation, StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { PlainImage } from '~/component/image/PlainImage';
import { SectionWait } from '~/component/views/SectionWait';
import { GetPrices } from '~/core/getPrices';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { dp, px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { LedgerStore } from './LedgerStore';
import { Panel } from './Panel';
import { type PromoteTaskDetail, promotionTaskService } from './promotionTaskService';
import { getProgress, type PromoteRewardTier, tierGains } from './tiers';

interface TaskProgressProps {
  /**
   * Just the id for the requests and the tiers for headline and bar, so the panel does not depend
   * on the rest of the detail.
   */
  data: Pick<PromoteTaskDetail, 'id' | 'rules'>;
  isEnd: boolean;
}

/** How far the user has come with a task. */
export const TaskProgress = observer(function TaskProgress({ data: { id, rules }, isEnd }: TaskProgressProps) {
  // The initializer runs once per mount, and its request keeps the id of that first render.
  // Showing another task needs a new mount, for instance through a different key.
  const [ledger] = useState(
    () => new LedgerStore((page_count, page) => promotionTaskService.taskProgressList({ promotion_id: id, page_count, page })),
  );
  // Before anything is drawn, or the retry would flash up.
  useLayoutEffect(() => void ledger.close(), [ledger]);
  // An undefined total means either loading or failed, and isLoading tells which. A total of 0 is
  // a real answer and gets the headline and the table. The retry calls the same close that made
  // the first load.
  return (
    <Panel title="任务进度">
      {ledger.total === undefined ? (
        <SectionWait hasFailed={!ledger.isLoading} onRetry={ledger.close} style={styles.headline} textStyle={styles.retry} />
      ) : (
        <Headline rules={rules} count={ledger.total} isEnd={isEnd} />
      )}
      <TaskProgressBar datalist={rules} value={ledger.total ?? 0} width={px2dp._px2dp(570)} />
      {ledger.total !== undefined && <TaskProgressLedger ledger={ledger} />}
    </Panel>
  );
});

/**
 * The order of the cases matters. A reached top tier is congratulated even after the end, so that
 * check comes before isEnd; the other way round, a finished task would be reported as missed.
 */
function Headline({ rules, count, isEnd }: { rules: readonly PromoteRewardTier[]; count: number; isEnd: boolean }) {
  const top = rules.at(-1);
  if (!top) return null;
  // Counted against the top tier, not the next one. With a top goal of 12 and a count of 9, 3
  // copies are missing, and the sum promised is the total of that top tier.
  const missing = Number(top.goods_num) - count;
  if (missing <= 0) return <Text style={styles.headline}>恭喜你！已完成所有任务！</Text>;
  if (isEnd) return <Text style={styles.headline}>任务已结束，下次加油哦！</Text>;
  return (
    // Where one line is too short, the second half goes to the next as a whole.
    <View style={[styles.headline, styles.halves]}>
      <Text style={styles.half}>
        加油！还差<Text style={styles.strong}>{missing}</Text>份，
      </Text>
      <Text style={styles.half}>
        推广成功后总共可获得<Text style={styles.strong}>{GetPrices(Number(top.red_packet))}</Text>元红包
      </Text>
    </View>
  );
}

interface TaskProgressBarProps {
  datalist?: readonly PromoteRewardTier[];
  value: number;
  /** In layout units. */
  width: number;
}

/** A bar with a red envelope at each step of the reward. */
export function TaskProgressBar({ datalist = [], value, width }: TaskProgressBarProps) {
  // With no tiers this is a division by zero, but the result is not used, as the component returns
  // null before drawing.
  const step = width / datalist.length;
  // The tiers hold totals while the chips show what each step adds: totals of 12, 18 and 40 read
  // 12, +6 and +22.
  const gains = tierGains(datalist);
  if (datalist.length === 0) return null;
  return (
    <View style={[styles.progress, { width }]}>
      {datalist.map(({ goods_num }, index) => {
        // Goals may be text, so they are compared as numbers. Reaching a goal exactly counts, in
        // step with getProgress, which then fills the bar right up to this marker.
        const isReached = value >= Number(goods_num);
        // One colour for the chip and the pointer beneath it, so that they look like one piece.
        const backgroundColor = isReached ? colors.theme : '#BFBFBF';
        // Each marker is two steps wide and centred on the end of its own step. At a width of 400
        // with four tiers a step is 100: the first marker spans 0 to 200 around 100, the last 300
        // to 500 around 400, the end of the bar. With goals 3 and 5, a value of 4 fills 0.375 of
        // the bar, or 150, midway between the first two markers.
        return (
          <View key={goods_num} style={[styles.marker, { left: index * step, width: 2 * step }]}>
            <PlainImage source={isReached ? Images.redbag_check : Images.redbag} style={styles.bag} />
            <View style={[styles.chip, { backgroundColor }]}>
              <Text style={styles.chipText}>{`${index > 0 ? '+' : ''}${GetPrices(gains[index])}元`}</Text>
            </View>
            <View style={[styles.pointer, { borderTopColor: backgroundColor }]} />
            <View style={styles.gap} />
            <Text style={styles.goal}>{goods_num}份</Text>
          </View>
        );
      })}
      <View role="meter" aria-valuenow={Math.round(getProgress(datalist, value) * 100)} style={styles.bar}>
        <View style={[styles.filled, { width: width * getProgress(datalist, value) }]} />
      </View>
    </View>
  );
}

/**
 * Widths by position: time, name, type and number of copies. They add up to 100%, and header and
 * rows share them, which keeps the columns aligned.
 */
const columns = ['30%', '30%', '20%', '20%'] as const;
/**
 * Makes one cell per text, with its width taken from the column of the same index, so no more than
 * four texts fit. Cells have one line unless the caller says otherwise; the rows allow two for the
 * time.
 */
const cells = (texts: readonly (number | string)[], style: object, lines: (index: number) => number = () => 1) =>
  texts.map((text, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a column is known by its place
    <Text key={index} numberOfLines={lines(index)} style={[styles.cell, style, { width: columns[index] }]}>
      {text}
    </Text>
  ));

/** Which copies counted, and which were given back. */
const TaskProgressLedger = observer(function TaskProgressLedger({ ledger }: { ledger: LedgerStore }) {
  const { rows, total, showMore, showClose } = ledger;
  // The animation applies to the next layout change, so it has to be configured before the load
  // alters the rows.
  const turn = (load: () => Promise<void>) => {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    void load();
  };
  // When both flags are set, closing wins: label, action and arrow all follow showClose. The
  // store's functions are handed over without their object, so they must work without a this from
  // the call.
  return (
    <View style={styles.ledger}>
      <Text style={styles.total}>
        总计份数<Text style={styles.strong}> {total}</Text>
      </Text>
      <View style={[styles.row, styles.head]}>{cells(['明细变更时间', '下单人', '类型', '份数'], styles.headText)}</View>
      {rows.map(({ time, name, type, number }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the rows have no ids, and new ones come below
        <View key={index} style={styles.row}>
          {cells([time, name, type, number], {}, column => (column === 0 ? 2 : 1))}
        </View>
      ))}
      {rows.length === 0 && <Text style={styles.none}>暂无推广~</Text>}
      {(showMore || showClose) && (
        <Touchable
          accessibilityRole="button"
          accessibilityLabel={showClose ? '收起' : '展开更多'}
          onPress={() => turn(showClose ? ledger.close : ledger.more)}
          containerStyle={styles.turn}
        >
          <Svg width={18} height={18} viewBox="0 0 24 24" style={showClose && styles.upwards}>
            <Path d="M5 5l7 7 7-7M5 12l7 7 7-7" stroke={colors.content} strokeWidth={2} strokeLinecap="round" fill="none" />
          </Svg>
        </Touchable>
      )}
    </View>
  );
});

/**
 * The heights in a marker and the top of the bar belong together. Envelope 57, chip 4 + 30 and
 * pointer 7 make 98, and the gap of 20 reaches to 118, so the bar from 106 to 114 runs through the
 * gap, above the goal. Whoever changes one of these has to move the bar too. The pointer is a box
 * without size, whose coloured top border between transparent sides forms a triangle.
 */
const styles = StyleSheet.create(
  px2dp({
    halves: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
    half: { fontSize: 14, lineHeight: 22 },
    headline: { marginTop: 30, marginHorizontal: 10, minHeight: dp(22), fontSize: 14, lineHeight: 22, textAlign: 'center' },
    retry: { fontSize: 14, lineHeight: 22 },
    strong: { fontWeight: 'bold', color: colors.theme },
    progress: { height: 176, marginTop: 30, marginLeft: 40 },
    marker: { position: 'absolute', top: 0, alignItems: 'center' },
    bag: { width: 52, height: 57 },
    chip: { marginTop: 4, paddingHorizontal: 10, height: 30, borderRadius: 15, justifyContent: 'center' },
    chipText: { fontSize: 10, lineHeight: 13, color: '#fff' },
    pointer: {
      width: 0,
      height: 0,
      borderLeftWidth: 6,
      borderRightWidth: px2dp._px2dp(6),
      borderTopWidth: px2dp._px2dp(7),
      borderLeftColor: 'transparent',
      borderRightColor: 'transparent',
    },
    gap: { height: 20 },
    goal: { fontSize: 12, color: colors.content },
    bar: { position: 'absolute', top: 106, left: 0, right: 0, height: 8, borderRadius: 4, overflow: 'hidden', backgroundColor: '#FBDDD5' },
    filled: { height: 8, borderRadius: 4, backgroundColor: colors.theme },
    ledger: { marginTop: 20, paddingHorizontal: 24 },
    total: { marginBottom: 16, fontSize: 14 },
    row: { minHeight: dp(38), flexDirection: 'row', alignItems: 'center' },
    head: { minHeight: dp(32), backgroundColor: colors.minebg },
    headText: { color: colors.content },
    cell: { paddingHorizontal: 6, fontSize: 12, lineHeight: 16, textAlign: 'center' },
    none: { paddingVertical: 40, textAlign: 'center', color: colors.content },
    upwards: { transform: [{ rotate: '180deg' }] },
    turn: { height: 72, alignItems: 'center', justifyContent: 'center' },
  }),
);
