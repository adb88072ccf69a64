import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { CaptureFrame } from '~/component/CaptureFrame';
import type { ShareOptions, ShareType } from '../shareTypes';

export interface CapturedPicture {
  uri: string;
  /** The size to show it in; its proportions are those of the picture. */
  width: number;
  height: number;
}

export interface TemplateProps {
  shareOptions: ShareOptions;
  urlCallBack: (picture: CapturedPicture) => void;
  /** One of the pictures can't be loaded. */
  loaderror: () => void;
  shareType?: ShareType;
  app_market_icon?: { android?: string; ios?: string };
}

export type Size = readonly [width: number, height: number];

interface FrameProps extends Pick<TemplateProps, 'urlCallBack' | 'loaderror'> {
  size: Size;
  /** The captured size unless given. */
  reported?: Size;
  quality?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A picture that is made to be sent. Its sizes are the same on every phone, so nothing in it is scaled to the window. */
export function Template({ size, reported = size, urlCallBack, loaderror, ...frame }: FrameProps) {
  const [width, height] = reported;
  return (
    <CaptureFrame
      {...frame}
      width={size[0]}
      height={size[1]}
      onCapture={uri => urlCallBack({ uri, width, height })}
      onError={() => loaderror()}
    />
  );
}
