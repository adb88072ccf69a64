/*
 * Lets the user turn a year wheel and a month wheel, and hands over the pair on confirming. Both
 * wheels work with row indexes, which are turned into real years and months here, and the title
 * follows each turn.
 */
import { useState } from 'react';
import { px2dp } from '~/theme/px2dp';
import type { PickerSheetBarProps } from './PickerSheetBar';
import { WheelColumn } from './WheelColumn';
import { WheelSheet } from './WheelSheet';

export interface Month {
  year: number;
  /** From 1 on. */
  month: number;
}

/** "2026-3" */
export const monthText = ({ year, month }: Month) => `${year}-${month}`;

export const largeWheel = { height: px2dp._px2dp(300), fontSize: 25 };

/**
 * Both ends are included: `numbers(2020, 2023)` gives four entries, "2020" to "2023".
 */
const numbers = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => String(from + index));
const months = numbers(1, 12);

interface MonthPickerProps extends Month, Pick<PickerSheetBarProps, 'confirmColor'> {
  firstYear: number;
  onConfirm: (chosen: Month) => void;
}

/** The content of a sheet for choosing a month of the years up to this one. Its owner closes the sheet. */
export function MonthPicker({ firstYear, year, month, confirmColor, onConfirm }: MonthPickerProps) {
  // The props count only at mounting; later changes to them don't move the wheels.
  const [chosen, setChosen] = useState<Month>({ year, month });
  // Merges into the latest state, so turning one wheel keeps what the other shows.
  const turn = (part: Partial<Month>) => setChosen(before => ({ ...before, ...part }));
  // A given year later than the current one extends the list, so that its row exists. `|| 0` keeps
  // a missing or NaN year from spoiling the maximum.
  const years = numbers(firstYear, Math.max(new Date().getFullYear(), year || 0));
  return (
    <WheelSheet title={monthText(chosen)} confirmColor={confirmColor} onConfirm={() => onConfirm(chosen)}>
      <WheelColumn
        {...largeWheel}
        items={years}
        index={chosen.year - firstYear}
        onTurn={row => turn({ year: firstYear + row })}
        label="年"
      />
      <WheelColumn {...largeWheel} items={months} index={chosen.month - 1} onTurn={row => turn({ month: row + 1 })} label="月" />
    </WheelSheet>
  );
}
