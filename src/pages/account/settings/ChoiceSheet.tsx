import { ModalSheet } from '~/component/modals/ActionSheet';

export interface ChoiceSheetProps {
  visible: boolean;
  title: string;
  options: string[];
  /** Shows "取消"; iPhones always do. */
  cancelOption: boolean;
  onClose: () => void;
  onChoose: (option: string) => void;
}

/** A few answers to choose from. iPhones have a sheet of their own for that. */
export function ChoiceSheet({ onClose, onChoose, ...sheet }: ChoiceSheetProps) {
  const choose = (option: string) => {
    onClose();
    onChoose(option);
  };
  return <ModalSheet {...sheet} setModalVisible={onClose} selectOption={choose} />;
}
