/*
 * Shows a fixed list of pictures or lets the user build one, in the same card and grid. In the
 * second mode the uploads hook delivers new pictures, which are appended to the list in state, and
 * a deletion filters that list; both go through `change`, which also tells the owner. The list
 * belongs to the component: the owner hears of it but cannot set it.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { uploadEach, uploadPhotos } from '~/services/uploadPhotos';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { useStable } from '~/utils/useStable';
import { Image } from '../image/Image';
import { PickedPicture } from './PickedPicture';
import { pictureList } from './pictureList';
import { usePhotoUploads } from './usePhotoUploads';

/**
 * Shared by both modes: a longer list is cut when shown, and the add tile disappears once this
 * many are held.
 */
const most = 8;

interface GridFrameProps {
  /** Above the pictures. */
  title?: string;
  style?: StyleProp<ViewStyle>;
}

export interface ImagePickerGridProps extends GridFrameProps {
  /** Shows `imageArr`; else the user picks pictures. */
  justShow?: boolean;
  /** A list or its JSON text. */
  imageArr?: unknown;
  /**
   * Without it the pictures are disabled and announced as plain images, not as buttons.
   */
  justShowClick?: (index: number) => void;
  /** The add tile counts the pictures. */
  showNumType?: string | number;
  /** Gets all picked pictures after each change. */
  onChange?: (pictures: readonly string[]) => void;
  /** Pictures stand as they were picked, not as their uploads ended. */
  keepsOrder?: boolean;
  /** Told when an upload begins and ends. */
  onBusy?: (isBusy: boolean) => void;
}

/** Up to eight pictures, four in a row. */
export function ImagePickerGrid({
  justShow = false,
  imageArr,
  justShowClick,
  showNumType = '',
  onChange,
  keepsOrder,
  onBusy,
  ...frame
}: ImagePickerGridProps) {
  // The picking mode is a component of its own, so its state and upload hook exist only while it
  // is on show, and switching to `justShow` drops the picked pictures. `imageArr` has no effect
  // there, as that list starts empty. For `showNumType` any truthy value counts: the text "0"
  // turns the counter on, the number 0 does not.
  if (!justShow)
    return <PictureInput {...frame} counts={Boolean(showNumType)} onChange={onChange} keepsOrder={keepsOrder} onBusy={onBusy} />;
  return (
    <GridFrame {...frame}>
      {pictureList(imageArr)
        .slice(0, most)
        .map((picture, index) => (
          <Touchable
            // biome-ignore lint/suspicious/noArrayIndexKey: the same picture may stand in several places
            key={index}
            accessibilityRole={justShowClick ? 'imagebutton' : 'image'}
            disabled={!justShowClick}
            accessibilityLabel={`第${index + 1}张图片`}
            onPress={() => justShowClick?.(index)}
          >
            <Picture source={picture} />
          </Touchable>
        ))}
    </GridFrame>
  );
}

type PictureInputProps = GridFrameProps & Pick<ImagePickerGridProps, 'onChange' | 'keepsOrder' | 'onBusy'> & { counts: boolean };

function PictureInput({ counts, onChange, keepsOrder, onBusy, ...frame }: PictureInputProps) {
  const [held, setHeld] = useState<readonly string[]>([]);
  // State and owner get the same new array. Route every change through here, or the two drift
  // apart.
  const change = (pictures: readonly string[]) => {
    setHeld(pictures);
    onChange?.(pictures);
  };
  // The room shrinks as pictures are held: with 5 of 8 there, 3 more may be asked for.
  // `keepsOrder` picks the upload function.
  const { ask, busy, sheet } = usePhotoUploads({
    room: most - held.length,
    onUploaded: pictures => change([...held, ...pictures]),
    upload: keepsOrder ? uploadPhotos : uploadEach,
  });
  const tellBusy = useStable((isBusy: boolean) => onBusy?.(isBusy));
  // Effects also run after the first render, so the owner is told the initial state before any
  // upload starts.
  useEffect(() => tellBusy(busy), [busy]);
  return (
    <GridFrame {...frame}>
      {held.map((picture, index) => (
        <PickedPicture
          // biome-ignore lint/suspicious/noArrayIndexKey: the same picture may stand in several places
          key={index}
          source={picture}
          index={index}
          style={styles.cell}
          onDelete={() => change(held.filter((_, place) => place !== index))}
        />
      ))}
      {held.length < most && (
        <Touchable accessibilityRole="button" accessibilityLabel="添加图片" onPress={ask} containerStyle={[styles.cell, styles.add]}>
          <Image source={Images.back_camera} style={styles.camera} />
          {counts ? (
            <Text style={styles.label}>{`${held.length}/${most}`}</Text>
          ) : (
            <>
              <Text style={styles.label}>上传凭证</Text>
              <Text style={styles.label}>（最多8张）</Text>
            </>
          )}
        </Touchable>
      )}
      {busy && (
        <View style={styles.busy}>
          <ActivityIndicator size="large" color={colors.theme} accessibilityLabel="正在上传" />
        </View>
      )}
      {sheet}
    </GridFrame>
  );
}

/**
 * The placeholder stands in the same cell, so the grid keeps its shape while a picture loads.
 */
const Picture = ({ source }: { source: string }) => (
  <Image source={source} placeholder={Images.sou_photo} resizeMode="cover" style={styles.cell} />
);

/**
 * An empty title renders nothing, so its bottom margin takes no space either.
 */
const GridFrame = ({ title, style, children }: GridFrameProps & { children: ReactNode }) => (
  <View style={[styles.card, style]}>
    {title ? <Text style={styles.title}>{title}</Text> : null}
    <View style={styles.grid}>{children}</View>
  </View>
);

/**
 * Before conversion, a row of four takes 4 × 152 + 3 × 16 = 656, and the card's padding brings it
 * to 696. A wider cell or gap may push the fourth picture onto the next row.
 */
const styles = StyleSheet.create(
  px2dp({
    card: { padding: 20, backgroundColor: colors.elbg },
    title: { marginBottom: 20, fontSize: 14 },
    grid: { flexDirection: 'row', flexWrap: 'wrap', gap: px2dp._px2dp(16) },
    cell: { width: 152, height: 152, borderRadius: 8 },
    add: {
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderColor: colors.lineTip,
      backgroundColor: colors.bodybg,
    },
    camera: { width: 44, height: 44, marginBottom: 6 },
    label: { fontSize: 10, lineHeight: 14, color: colors.content },
    busy: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(255,255,255,0.7)' },
  }),
);
