import { type Month, MonthPicker, monthText } from '~/component/pickers/MonthPicker';

interface ShopMoneyLogFilterProps {
  year: number;
  /** The month. */
  day: number;
  sureClick: (chosen: Month & { time: string }) => void;
}

/** The content of a sheet for choosing the month of the money log: one of this year or of the five before it. */
export const ShopMoneyLogFilter = ({ year, day, sureClick }: ShopMoneyLogFilterProps) => (
  <MonthPicker
    firstYear={new Date().getFullYear() - 5}
    year={year}
    month={day}
    onConfirm={chosen => sureClick({ ...chosen, time: monthText(chosen) })}
  />
);
