import { useState } from 'react';
import { noop } from '~/config/constants';
import { colors } from '~/theme/colors';
import { largeWheel, MonthPicker, monthText } from './MonthPicker';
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

/** The wheels that filter the points history by month or by kind. Its owner closes the sheet. */
export function PointsFilterPicker({
  datatype,
  title = '',
  year = '2015',
  day = '1',
  type = 0,
  sureClick = noop,
}: PointsFilterPickerProps) {
  const [kind, setKind] = useState(Number(type));
  if (datatype !== 'date') {
    const kinds = ['全部', `${title}新增`, `${title}扣减`, `${title}充值`, `${title}返还`];
    return (
      <WheelSheet confirmColor={colors.colorCBAA6B} onConfirm={() => sureClick({ [datatype]: String(kind) })}>
        <WheelColumn {...largeWheel} items={kinds} index={kind} onTurn={setKind} />
      </WheelSheet>
    );
  }
  return (
    <MonthPicker
      firstYear={2015}
      year={Number(year)}
      month={Number(day)}
      confirmColor={colors.colorCBAA6B}
      onConfirm={chosen => sureClick({ [datatype]: monthText(chosen) })}
    />
  );
}
