import { cellLayouts } from '../cellLayouts';
import type { CellProps } from './cellProps';
import { HotHalfCell } from './HalfCell';
import { HotRowCell } from './RowCell';

/** A best seller of local life: a card or a whole row. */
export const GoodsItemBaoPin = (props: CellProps) =>
  cellLayouts[props.type]?.columns === 2 ? <HotHalfCell {...props} /> : <HotRowCell {...props} />;
