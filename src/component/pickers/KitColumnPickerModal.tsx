import { useState } from 'react';
import { noop } from '~/config/constants';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { WheelColumn } from './WheelColumn';
import { WheelSheet } from './WheelSheet';

export interface KitColumnPickerModalProps {
  title?: string;
  pickerList?: readonly string[];
  /** Index of the entry shown first. An index that the list lacks shows the first entry. */
  selectedValue?: number | string;
  onComfig?: (index: number) => void;
  onRequestClose?: () => void;
}

/** The content of a sheet for choosing an entry of a list. Its owner closes the sheet. */
export function KitColumnPickerModal({ title = '', pickerList = [], selectedValue = '', onComfig = noop }: KitColumnPickerModalProps) {
  const [turned, setTurned] = useState(Number(selectedValue));
  const index = turned in pickerList ? turned : 0;
  const confirm = () => {
    if (pickerList.length > 0) onComfig(index);
  };
  return (
    <WheelSheet title={title} confirmColor={colors.colorCBAA6B} onConfirm={confirm}>
      <WheelColumn items={pickerList} index={index} onTurn={setTurned} height={px2dp._px2dp(300)} label={title} />
    </WheelSheet>
  );
}
