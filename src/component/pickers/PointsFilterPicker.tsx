import { useState } from 'react';
import { noop } from '~/config/constants';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { WheelColumn } from './WheelColumn';
import { WheelSheet } from './WheelSheet';

export interface PointsFilterPickerProps {
  /** "date" for the month filter, else the filter by kind. The result stands under this name. */
  datatype: string;
  /** What the points are called. */
  title?: string;
  year?: string;
  /** The month. */
  day?: string;
  /** Index of the kind. */
  type?: number;
  sureClick?: (result: Record<string, string>) => void;
}

const numbers = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => String(from + index));
const months = numbers(1, 12);
const height = px2dp._px2dp(300);

/** The wheels that filter the points history by month or by kind. Its owner closes the sheet. */
export function PointsFilterPicker({
  datatype,
  title = '',
  year = '2015',
  day = '1',
  type = 0,
  sureClick = noop,
}: PointsFilterPickerProps) {
  const [chosen, setChosen] = useState({ year: String(year), month: String(day), kind: Number(type) });
  const turn = (part: Partial<typeof chosen>) => setChosen(before => ({ ...before, ...part }));
  const wheel = { height, fontSize: 25 };

  if (datatype !== 'date') {
    const kinds = ['全部', `${title}新增`, `${title}扣减`, `${title}充值`, `${title}返还`];
    return (
      <WheelSheet confirmColor={colors.colorCBAA6B} onConfirm={() => sureClick({ [datatype]: String(chosen.kind) })}>
        <WheelColumn {...wheel} items={kinds} index={chosen.kind} onTurn={kind => turn({ kind })} />
      </WheelSheet>
    );
  }
  const years = numbers(2015, Math.max(new Date().getFullYear(), Number(year) || 0));
  const month = `${chosen.year}-${chosen.month}`;
  return (
    <WheelSheet title={month} confirmColor={colors.colorCBAA6B} onConfirm={() => sureClick({ [datatype]: month })}>
      <WheelColumn {...wheel} items={years} index={years.indexOf(chosen.year)} onTurn={row => turn({ year: years[row] })} label="年" />
      <WheelColumn {...wheel} items={months} index={months.indexOf(chosen.month)} onTurn={row => turn({ month: months[row] })} label="月" />
    </WheelSheet>
  );
}
