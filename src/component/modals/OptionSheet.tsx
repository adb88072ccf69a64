import { ModalSheet } from './ActionSheet';

export interface OptionSheetProps {
  visible: boolean;
  title: string;
  options: string[];
  /** Shows "取消"; iPhones always do. */
  cancelOption: boolean;
  onClose: () => void;
  onChoose: (option: string) => void;
}

/** A few answers to choose from. iPhones have a sheet of their own for that. */
export function OptionSheet({ onClose, onChoose, ...sheet }: OptionSheetProps) {
  const choose = (option: string) => {
    onClose();
    onChoose(option);
  };
  return <ModalSheet {...sheet} setModalVisible={onClose} selectOption={choose} />;
}
