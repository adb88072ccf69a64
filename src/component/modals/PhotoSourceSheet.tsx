import type { PhotoSource } from '~/host/imagePicker/types';
import { reqCamera, reqRead } from '~/native/permissions';
import { OptionSheet } from './OptionSheet';

interface PhotoSourceSheetProps {
  visible: boolean;
  title?: string;
  albumOption?: string;
  onClose: () => void;
  /** Called once the user has allowed the source's use. */
  onChoose: (source: PhotoSource) => void;
  /** Offers a video first. */
  onVideo?: () => void;
}

const video = '视频';
const camera = '拍照';

/** Asks whether photos are to come from the camera or the album. */
export function PhotoSourceSheet({ title = '选取图片', albumOption = '从相册中选择', onChoose, onVideo, ...sheet }: PhotoSourceSheetProps) {
  const choose = (option: string) => {
    if (option === video) onVideo?.();
    else if (option === camera) reqCamera(() => onChoose('camera'));
    else reqRead(() => onChoose('album'));
  };
  return (
    <OptionSheet {...sheet} title={title} options={[...(onVideo ? [video] : []), camera, albumOption]} cancelOption onChoose={choose} />
  );
}
