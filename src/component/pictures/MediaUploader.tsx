/*
 * Keeps a list of pictures and one of videos, and adds to them one upload at a time. The add tile
 * opens a sheet for the source; the chosen file is picked, checked for size and uploaded, and its
 * address joins the matching list. State draws the lists, while a ref holds their newest version
 * for work that ends later. A second ref marks the running upload: it blocks another, lets the
 * progress be shown again, and aborts the transfer on unmount.
 */
import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { noop } from '~/config/constants';
import { settings } from '~/config/settings';
import { Toast } from '~/feedback/Toast';
import { imagePicker } from '~/host/imagePicker';
import type { PhotoSource, PickedFile } from '~/host/imagePicker/types';
import { Diment } from '~/host/metrics';
import { checkSize, uploadToStorage } from '~/services/ossUpload';
import { ControlIcon } from '~/theme/icons/ControlIcon';
import { Touchable } from '~/theme/Touchable';
import { videoSnapshot } from '~/utils/videoSnapshot';
import { Image } from '../image/Image';
import { EasyLoading } from '../modals/EasyLoading';
import { PhotoSourceSheet } from '../modals/PhotoSourceSheet';
import { DeleteBadge } from './DeleteBadge';
import { openFilm, openPictures } from './openPictures';

const stored = `${settings.storageUrl}/common/app/app/common`;
const tiles = { add: `${stored}/upload_icon.png`, remove: `${stored}/del_black.png` };

export interface MediaUploaderRef {
  /** Shows the progress of a running upload again; false without one. */
  showProgress: () => boolean;
}

interface MediaUploaderProps {
  /** What the lists start with. */
  images?: readonly string[];
  video?: readonly string[];
  /** Gets the whole list after each change. */
  changeImg?: (images: readonly string[]) => void;
  /** The same for videos, which are offered only with it, and while there are no pictures. */
  changeVideo?: (video: readonly string[]) => void;
  /**
   * Without it there is neither an add tile nor a delete badge, but the media can still be opened.
   */
  isEdit?: boolean;
  /** Takes away the tile that adds. */
  hideChoose?: boolean;
  /** The most pictures. */
  childLen?: number;
  /** Tiles in a row. */
  childRow?: number;
  parentWidth?: number;
  childrenWidth?: number;
  childrenHeight?: number;
  marginChildrenTop?: number;
  marginChildrenBottom?: number;
  marginChildrenLeft?: number;
  marginChildrenRight?: number;
  pickerContainer?: StyleProp<ViewStyle>;
  videoRowStyle?: StyleProp<ViewStyle>;
  ref?: Ref<MediaUploaderRef>;
}

type MediaKind = 'picture' | 'video';

/** Pictures and videos in the operator's object storage, with a tile to add more. */
export function MediaUploader({
  images: firstImages = [],
  video: firstVideos = [],
  changeImg = noop,
  changeVideo,
  isEdit = false,
  hideChoose = false,
  childLen = 5,
  childRow = 4,
  parentWidth = Diment.size.width - 44,
  childrenWidth = 67,
  childrenHeight = 67,
  marginChildrenTop = 16,
  marginChildrenBottom = 8,
  marginChildrenLeft = 6,
  marginChildrenRight = 6,
  pickerContainer,
  videoRowStyle,
  ref,
}: MediaUploaderProps) {
  // The props are read at the first render alone; lists passed later do not replace what is held.
  const [media, setMedia] = useState({ picture: firstImages, video: firstVideos });
  const [asks, setAsks] = useState(false);
  const [showsProgress, setShowsProgress] = useState(false);
  const [percent, setPercent] = useState(0);
  // Set from the moment picking begins until the attempt ends, however it ends.
  const upload = useRef<AbortController>(undefined);
  // Aborting on unmount also silences the callbacks and the error message, since `add` checks the
  // signal before both.
  useEffect(() => () => upload.current?.abort(), []);
  const showProgress = () => {
    // Closing the progress only hides it and the upload goes on, so it can be brought back here.
    if (upload.current) setShowsProgress(true);
    return upload.current !== undefined;
  };
  useImperativeHandle(ref, () => ({ showProgress }));

  // Others may be removed while one is under way.
  const held = useRef(media);
  // An upload finishes in a closure from an older render, so it must read the list from the ref.
  // With a and b held, removing a while c uploads leaves b and c; the list from that render would
  // bring a back.
  const change = (kind: MediaKind, list: readonly string[]) => {
    held.current = { ...held.current, [kind]: list };
    setMedia(held.current);
    if (kind === 'picture') changeImg(list);
    else changeVideo?.(list);
  };
  // Goes by address, not by place, as places shift when others are removed. An address held twice
  // would go in both places.
  const remove = (kind: MediaKind, address: string) =>
    change(
      kind,
      held.current[kind].filter(other => other !== address),
    );
  // Runs the whole path from picking to the list. A call during another attempt, even while its
  // picker is still open, returns at once.
  const add = async (kind: MediaKind, pick: () => Promise<PickedFile | undefined>) => {
    if (upload.current) return;
    const own = new AbortController();
    upload.current = own;
    try {
      const file = await pick();
      // Nothing was picked: the attempt ends without a message, and `finally` still frees the
      // slot.
      if (!file) return;
      // Comes before the progress is shown, so a file that fails the check leads straight to the
      // error message.
      await checkSize(kind, file.path);
      setPercent(0);
      setShowsProgress(true);
      const address = await uploadToStorage(file, { onProgress: setPercent, signal: own.signal });
      if (!own.signal.aborted) change(kind, [...held.current[kind], address]);
    } catch (error) {
      if (!own.signal.aborted) Toast.errorHandle(error);
    } finally {
      // Must run on every way out; a slot left set would block all later uploads.
      upload.current = undefined;
      setShowsProgress(false);
    }
  };
  // One photo is asked for, and an empty result gives undefined, which `add` takes as nothing
  // picked.
  const addPicture = (source: PhotoSource) => add('picture', async () => (await imagePicker.photos(source, 1, { fullSize: true }))[0]);

  const tile = { width: childrenWidth, height: childrenHeight };
  const cell = {
    ...tile,
    marginTop: marginChildrenTop,
    marginBottom: marginChildrenBottom,
    marginLeft: marginChildrenLeft,
    marginRight: marginChildrenRight,
  };
  // Just wide enough for `childRow` cells: by default 4 × (67 + 6 + 6) = 316. A narrower parent
  // wins, and the row then wraps earlier.
  const width = Math.min(parentWidth, childRow * (childrenWidth + marginChildrenLeft + marginChildrenRight));
  const { picture: images, video: videos } = media;
  // Only pictures count towards `childLen`. A tap during an upload shows its progress again
  // instead of opening the sheet.
  const addTile = isEdit && !hideChoose && images.length < childLen && (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={changeVideo ? '添加图片或视频' : '添加图片'}
      onPress={() => showProgress() || setAsks(true)}
      containerStyle={cell}
    >
      <Image source={tiles.add} style={tile} />
    </Touchable>
  );
  // Videos stand below the pictures, whose last row the tile fills first.
  const addsToPictures = videos.length === 0 || images.length % childRow > 0;
  // The add tile has two possible places and takes one of them. With videos and a row of 4, 5
  // pictures leave 5 % 4 = 1 in the last row, so it follows them; with 4 or none it goes below the
  // videos.
  return (
    <View style={[{ width: parentWidth }, pickerContainer]}>
      <View style={[styles.grid, { width }]}>
        {images.map((image, index) => (
          <Cell
            key={image}
            style={cell}
            label={`第${index + 1}张图片`}
            onOpen={() => openPictures(images, index)}
            onDelete={isEdit ? () => remove('picture', image) : undefined}
          >
            <Image source={image} resizeMode="cover" style={tile} />
          </Cell>
        ))}
        {addsToPictures && addTile}
      </View>
      {videos.length > 0 && (
        <View style={[styles.grid, { width }, videoRowStyle]}>
          {videos.map((video, index) => (
            <Cell
              key={video}
              style={cell}
              label={`第${index + 1}个视频`}
              onOpen={() => openFilm(video)}
              onDelete={isEdit ? () => remove('video', video) : undefined}
            >
              <Image source={videoSnapshot(video, 100, 100)} resizeMode="cover" style={tile} />
              <View style={styles.play}>
                <ControlIcon name="play" size={24} color="#fff" />
              </View>
            </Cell>
          ))}
        </View>
      )}
      {!addsToPictures && addTile}
      <PhotoSourceSheet
        title=""
        visible={asks}
        onClose={() => setAsks(false)}
        onChoose={source => void addPicture(source)}
        onVideo={changeVideo && images.length === 0 ? () => void add('video', imagePicker.video) : undefined}
      />
      <EasyLoading isShow={showsProgress} content={`上传中${percent}%`} onClose={() => setShowsProgress(false)} />
    </View>
  );
}

interface CellProps {
  style: StyleProp<ViewStyle>;
  label: string;
  onOpen: () => void;
  onDelete?: () => void;
  children: ReactNode;
}

/**
 * The badge is a sibling of the touchable picture, not its child, so a press on it deletes without
 * also opening the picture. Without `onDelete` there is no badge.
 */
const Cell = ({ style, label, onOpen, onDelete, children }: CellProps) => (
  <View style={style}>
    <Touchable accessibilityRole="imagebutton" accessibilityLabel={label} onPress={onOpen}>
      {children}
    </Touchable>
    {onDelete && <DeleteBadge label={label} onDelete={onDelete} icon={tiles.remove} iconStyle={styles.badge} />}
  </View>
);

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  badge: { width: 20, height: 20 },
  play: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.2)' },
});
