import { type ReactNode, useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { noop } from '~/config/constants';
import { appStore } from '~/core/appStore';
import { type OverlayHandle, overlay } from '~/feedback/overlay/overlay';
import { Text } from '~/theme/Text';
import { CaptureFrame, CapturePicture } from './CaptureFrame';
import { BaseImage } from './image/Image';

export interface WatermarkLayerProps {
  /** Tiled over the area. */
  watermark?: string;
  itemWidth: number;
  itemHeight: number;
  /** Degrees, for each tile. */
  rotateZ?: number;
  watermarkTextStyle?: StyleProp<TextStyle>;
  /** The area to cover. */
  width: number;
  height: number;
  /** Tiles over the children rather than under them. */
  foreground?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export function WatermarkLayer({
  watermark = '',
  itemWidth,
  itemHeight,
  rotateZ = 45,
  watermarkTextStyle,
  width,
  height,
  foreground = false,
  style,
  children,
}: WatermarkLayerProps) {
  // Half a tile more on every side, so that the turned texts reach the edges.
  const box = { width: width + itemWidth, height: height + itemHeight, top: -itemHeight / 2, left: -itemWidth / 2 };
  const count = Math.floor(box.width / itemWidth) * Math.floor(box.height / itemHeight);
  const tiles = watermark ? (
    <View pointerEvents="none" style={[styles.tiles, box]}>
      {Array.from({ length: count }, (_, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the tiles are all alike
        <View key={place} style={[styles.tile, { width: itemWidth, height: itemHeight, transform: [{ rotateZ: `${rotateZ}deg` }] }]}>
          <Text style={[styles.text, watermarkTextStyle]}>{watermark}</Text>
        </View>
      ))}
    </View>
  ) : null;
  return (
    <View style={[styles.clip, style]}>
      {!foreground && tiles}
      {children}
      {foreground && tiles}
    </View>
  );
}

const stampedWidth = 375;

interface MakerProps {
  path: string;
  onStamped: (path: string) => void;
  onFailed: () => void;
}

function WatermarkMaker({ path, onStamped, onFailed }: MakerProps) {
  const [height, setHeight] = useState<number>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: one maker stamps one picture
  useEffect(() => {
    BaseImage.getSize(path, (w, h) => (w && h ? setHeight((h * stampedWidth) / w) : onFailed()), onFailed);
  }, []);

  const watermark = appStore.appConfig.watermark_name;
  return (
    <View style={styles.dimmed}>
      {height !== undefined && (
        // Somebody must be able to read the paper on it.
        <CaptureFrame isSharp width={stampedWidth} height={height} onCapture={onStamped} onError={onFailed}>
          <WatermarkLayer
            watermark={watermark}
            itemWidth={20 * (watermark?.length ?? 0)}
            itemHeight={60}
            rotateZ={-45}
            foreground
            width={stampedWidth}
            height={height}
          >
            <CapturePicture testID="photo" source={path} style={{ width: stampedWidth, height }} />
          </WatermarkLayer>
        </CaptureFrame>
      )}
    </View>
  );
}

let held: OverlayHandle | undefined;

/** Stamps the operator's watermark over a photo. */
export function WaterMark() {
  return null;
}

/** Hands the address of the stamped copy to `done`. A photo that can't be read is told to `failed` instead. */
WaterMark.show = (path: string, done: (path: string) => void, failed: () => void = noop) => {
  held?.destroy();
  const finish = (stamped?: string) => {
    handle.destroy();
    if (stamped === undefined) failed();
    else done(stamped);
  };
  const handle = overlay.mount(<WatermarkMaker path={path} onStamped={finish} onFailed={() => finish()} />, 'sheet');
  held = handle;
};

WaterMark.hide = (handle?: OverlayHandle) => handle?.destroy();

const styles = StyleSheet.create({
  clip: { overflow: 'hidden' },
  tiles: {
    position: 'absolute',
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    alignItems: 'center',
    alignContent: 'center',
  },
  tile: { justifyContent: 'center', alignItems: 'center' },
  text: { fontSize: 15, color: 'rgba(0,0,0,0.4)' },
  dimmed: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.1)' },
});
