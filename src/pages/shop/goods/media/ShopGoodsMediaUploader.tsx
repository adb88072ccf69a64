/*
 * Shows the pictures of goods as a sortable grid of tiles, or their one film as a single tile, and
 * lets an editing user add and remove them. Both forms keep their own state, which starts from the
 * props and is reported through a callback on each change. Adding goes through a shared hook that
 * picks a file, sends it and hands the resulting address back to the form. That hook also answers
 * the owner's ref, so a form can learn that a file is still being sent.
 */
import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type ImageRequireSource, StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { EasyLoading } from '~/component/modals/EasyLoading';
import { PhotoSourceSheet } from '~/component/modals/PhotoSourceSheet';
import { DeleteBadge } from '~/component/pictures/DeleteBadge';
import type { MediaUploaderRef } from '~/component/pictures/MediaUploader';
import { openFilm, openPictures } from '~/component/pictures/openPictures';
import { noop } from '~/config/constants';
import { Toast } from '~/feedback/Toast';
import { imagePicker } from '~/host/imagePicker';
import type { PhotoSource, PickedPicture } from '~/host/imagePicker/types';
import { shopGoodsService } from '~/services/shopGoodsService';
import { colors } from '~/theme/colors';
import { ControlIcon } from '~/theme/icons/ControlIcon';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { videoSnapshot } from '~/utils/videoSnapshot';
import { type LiftHandlers, SortableGrid } from './SortableGrid';

/**
 * Reaching it only hides the add tile; a longer list given at the start is still shown whole.
 */
const most = 9;
/**
 * The grid and the `cell` style must agree on size + gap, here 65: a width of 350 then holds five
 * columns, as six would need 390.
 */
const size = 55;
const gap = 10;

interface ShopGoodsMediaUploaderProps {
  type?: 'photo' | 'video';
  /** What it starts with, by its type. */
  images?: readonly string[];
  video?: string;
  /**
   * Without it there is no adding, removing or sorting; a press still opens the picture or film.
   */
  isEdit?: boolean;
  changeImg?: (images: string[]) => void;
  /**
   * Gets an empty string once the film is removed.
   */
  changeVideo?: (video: string) => void;
  /** Of a cropped picture. */
  width?: number;
  height?: number;
  cropperCancelText?: string;
  cropperChooseText?: string;
  /** A form asks it before it saves: what is still on its way would be missing. */
  ref?: Ref<MediaUploaderRef>;
}

/** The pictures of goods, the cover first, or their film. */
export function ShopGoodsMediaUploader({ type = 'photo', ref, ...props }: ShopGoodsMediaUploaderProps) {
  return type === 'video' ? <Film {...props} uploadRef={ref} /> : <Pictures {...props} uploadRef={ref} />;
}

type PartProps = Omit<ShopGoodsMediaUploaderProps, 'type' | 'ref'> & { uploadRef?: Ref<MediaUploaderRef> };

function Pictures({
  images = [],
  isEdit = false,
  changeImg = noop,
  width = 750,
  height = 750,
  cropperCancelText = '取消',
  cropperChooseText = '确定',
  uploadRef,
}: PartProps) {
  // `images` is read at the first render only; a later change of the prop doesn't reach the grid.
  const [pictures, setPictures] = useState<readonly string[]>(images);
  const [asks, setAsks] = useState(false);
  const { upload, overlay } = useUpload('图片上传中...', uploadRef);

  // Others may be taken away or moved while one is under way.
  const held = useRef(pictures);
  // The ref is set at once, before the next render, so an upload that ends later adds to the
  // current list. With [a, b] at its start and a removed meanwhile, the result is [b, new]; the
  // list captured at the start would bring a back.
  const change = (list: string[]) => {
    held.current = list;
    setPictures(list);
    changeImg(list);
  };
  const add = (source: PhotoSource) =>
    upload(
      () => imagePicker.cropped(source, { width, height, cancelText: cropperCancelText, confirmText: cropperChooseText }),
      shopGoodsService.uploadImage,
      address => change([...held.current, address]),
    );
  return (
    <>
      <SortableGrid
        items={pictures}
        cell={size + gap}
        onSort={isEdit ? change : undefined}
        renderItem={(picture, index, lift) => (
          <Tile
            {...lift}
            label={`第${index + 1}张图片`}
            source={picture}
            onOpen={() => openPictures(pictures, index)}
            onDelete={isEdit ? () => change(held.current.filter((_, place) => place !== index)) : undefined}
          />
        )}
        foot={isEdit && pictures.length < most && <AddTile label="添加图片" icon={Images.icon_photo} onPress={() => setAsks(true)} />}
      />
      <PhotoSourceSheet title="" visible={asks} onClose={() => setAsks(false)} onChoose={source => void add(source)} />
      {overlay}
    </>
  );
}

/**
 * An empty string stands for no film. The add tile shows only then, so a film has to be removed
 * before another can be uploaded.
 */
function Film({ video: first = '', isEdit = false, changeVideo = noop, uploadRef }: PartProps) {
  const [film, setFilm] = useState(first);
  const { upload, overlay } = useUpload('视频上传中...', uploadRef);
  const change = (address: string) => {
    setFilm(address);
    changeVideo(address);
  };
  return (
    <>
      {film !== '' && (
        <Tile
          label="商品视频"
          source={videoSnapshot(film, 100, 100)}
          onOpen={() => openFilm(film)}
          onDelete={isEdit ? () => change('') : undefined}
        >
          <View style={styles.play}>
            <View style={styles.playMark}>
              <ControlIcon name="play" size={13} color="#fff" />
            </View>
          </View>
        </Tile>
      )}
      {film === '' && isEdit && (
        <AddTile
          label="上传视频"
          icon={Images.icon_vedio}
          onPress={() => void upload(imagePicker.video, shopGoodsService.uploadVideo, change)}
        />
      )}
      {overlay}
    </>
  );
}

/** One upload at a time. The owner draws `overlay`, which the back key hides while the upload goes on. */
function useUpload(content: string, ref?: Ref<MediaUploaderRef>) {
  // Only whether the overlay is drawn. It can be false during an upload, so `running` and not this
  // tells whether one is under way.
  const [isShown, setShown] = useState(false);
  // A ref, because a second press may come before a render and must see the first. Undefined means
  // that a new upload may start.
  const running = useRef<'picking' | 'uploading'>(undefined);
  const isOpen = useRef(true);
  useEffect(() => {
    // Set again here, not just at creation: React's strict mode runs the cleanup and then the
    // effect once more on the same instance, which would otherwise count as left for good.
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  // Also brings back an overlay that the user has hidden. While a file is still being picked it
  // returns false and draws nothing.
  const showProgress = () => {
    if (running.current === 'uploading') setShown(true);
    return running.current === 'uploading';
  };
  useImperativeHandle(ref, () => ({ showProgress }));

  const upload = async (
    pick: () => Promise<PickedPicture | undefined>,
    send: (file: { path: string; filename?: string }) => Promise<string>,
    done: (address: string) => void,
  ) => {
    // Has to stay before the `try`: a refused call that went through `finally` would clear the
    // mark of the upload under way and let a third one start beside it.
    if (running.current) return void showProgress();
    running.current = 'picking';
    try {
      const file = await pick();
      // No file means that nothing was picked, which ends without a message. The owner may also
      // have gone while the picker was open; then nothing is sent.
      if (!file || !isOpen.current) return;
      const { path, filename } = file;
      if (!path) return Toast.show('图片获取失败，请重试');
      // From here on `showProgress` answers true, so this comes before the wait for the service.
      running.current = 'uploading';
      setShown(true);
      const address = await send({ path, filename });
      // `done` sets state and calls the form, so an address that arrives after unmounting is
      // dropped. What `done` throws lands in the `catch` below, like a failed upload.
      if (isOpen.current) done(address);
    } catch (error) {
      if (isOpen.current) Toast.errorHandle(error);
    } finally {
      // Reached from the early returns as well, so a cancelled pick or a missing path leaves the
      // way open for the next try.
      running.current = undefined;
      setShown(false);
    }
  };
  return { upload, overlay: <EasyLoading isShow={isShown} content={content} onClose={() => setShown(false)} /> };
}

interface TileProps extends LiftHandlers {
  label: string;
  source: string;
  onOpen: () => void;
  onDelete?: () => void;
  children?: ReactNode;
}

/**
 * `lift` holds the grid's long press and press-out handlers and is empty where sorting is off. The
 * delete badge lies beside the touch area, not in it, so that pressing it doesn't open the
 * picture.
 */
const Tile = ({ label, source, onOpen, onDelete, children, ...lift }: TileProps) => (
  <View style={styles.cell}>
    <Touchable accessibilityRole="imagebutton" accessibilityLabel={label} onPress={onOpen} delayLongPress={300} {...lift}>
      <View style={styles.still}>
        <Image source={source} resizeMode="cover" style={styles.tile} />
      </View>
      {children}
    </Touchable>
    {onDelete && (
      <DeleteBadge label={label} onDelete={onDelete} icon={Images.icon_delete} iconStyle={styles.badge} style={styles.badgeArea} />
    )}
  </View>
);

const AddTile = ({ label, icon, onPress }: { label: string; icon: ImageRequireSource; onPress: () => void }) => (
  <View style={styles.cell}>
    <Touchable accessibilityRole="button" accessibilityLabel={label} onPress={onPress} containerStyle={[styles.tile, styles.add]}>
      <Image source={icon} resizeMode="contain" style={styles.icon} />
      <Text style={styles.label}>{label}</Text>
    </Touchable>
  </View>
);

const styles = StyleSheet.create({
  cell: { width: size + gap, height: size + gap, paddingTop: gap, paddingRight: gap },
  tile: { width: size, height: size, borderRadius: 5, backgroundColor: colors.minebg },
  // A browser would drag the picture itself.
  still: { pointerEvents: 'none' },
  badgeArea: { position: 'absolute', top: 0, right: 0, padding: 3 },
  badge: { width: 16, height: 16 },
  play: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  playMark: {
    width: 25,
    height: 25,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderColor: '#fff',
    borderRadius: 13,
    backgroundColor: 'rgba(0,0,0,0.3)',
  },
  add: { alignItems: 'center', justifyContent: 'center', gap: 3 },
  icon: { width: 20, height: 20 },
  label: { fontSize: 10, color: colors.content },
});
