import { type ReactNode, useState } from 'react';
import { noop } from '~/config/constants';
import { dayWheels, timeWheels, withinBounds } from './dateWheels';
import { WheelColumn } from './WheelColumn';
import { WheelSheet } from './WheelSheet';

export interface KitDatePickerModalProps {
  mode?: 'time' | 'date' | 'datetime';
  /** Shown first; without it the moment of opening. */
  nowDate?: Date;
  /** The bounds count for `date` only. Without them from the moment of opening on, for about three years. */
  minimumDate?: Date;
  maximumDate?: Date;
  pickerTitle?: string;
  /** In place of the title. */
  head?: ReactNode;
  sureClick?: (date: Date) => void;
}

const usualSpan = 94642693196;

/** The content of a sheet for choosing a date or a time. Its owner closes the sheet. */
export function KitDatePickerModal({
  mode = 'time',
  nowDate,
  minimumDate,
  maximumDate,
  pickerTitle = '',
  head,
  sureClick = noop,
}: KitDatePickerModalProps) {
  const [opened] = useState(() => new Date());
  const [hour12] = useState(() => new Intl.DateTimeFormat(undefined, { hour: 'numeric' }).resolvedOptions().hour12 ?? false);
  const bounds = mode === 'date' ? { min: minimumDate ?? opened, max: maximumDate ?? new Date(opened.getTime() + usualSpan) } : undefined;
  const [date, setDate] = useState(() => withinBounds(nowDate ?? opened, bounds));
  const wheels = [...(mode === 'time' ? [] : dayWheels(date, bounds)), ...(mode === 'date' ? [] : timeWheels(date, hour12))];
  return (
    <WheelSheet title={pickerTitle} head={head} onConfirm={() => sureClick(date)}>
      {wheels.map(({ key, items, index, turn }) => (
        <WheelColumn
          key={key}
          items={items}
          index={index}
          onTurn={row => setDate(before => turn(before, row))}
          height={250}
          fontSize={mode === 'datetime' ? 15 : 20}
        />
      ))}
    </WheelSheet>
  );
}
