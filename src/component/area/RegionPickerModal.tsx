import { noop } from '~/config/constants';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { RegionPicker, type RegionPickerProps } from './RegionPicker';

export interface RegionPickerModalProps extends Omit<RegionPickerProps, 'dissmissFun'> {
  visible?: boolean;
  /** Asks the owner to hide the sheet: with false from the back key and the backdrop, else without an argument. */
  setModalVisible?: (visible?: boolean) => void;
}

/** The region picker in a sheet. It starts anew from the given choice at every opening. */
export function RegionPickerModal({ visible = false, setModalVisible = noop, ...picker }: RegionPickerModalProps) {
  const hide = () => setModalVisible(false);
  return (
    <ModalLayer visible={visible} dim="rgba(0,0,0,0.3)" align="bottom" onBackdrop={hide} onBack={hide}>
      <RegionPicker {...picker} dissmissFun={() => setModalVisible()} />
    </ModalLayer>
  );
}
