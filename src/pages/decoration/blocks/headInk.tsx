import { observer } from 'mobx-react-lite';
import { createContext, type ReactNode, useContext } from 'react';
import { processColor } from 'react-native';
import { appStore } from '~/core/appStore';
import { colors } from '~/theme/colors';

const white = '#fff';
const HeadInk = createContext(white);

/** The colour of texts and icons in the head of a page. */
export const useHeadInk = () => useContext(HeadInk);
/** White pictures need a darker ground then. */
export const useIsHeadLight = () => useHeadInk() !== white;

/** 0 black, 1 white, as the eye sees it. */
function brightness(colour: string) {
  const code = Number(processColor(colour) ?? 0xffffffff);
  return (0.3 * ((code >> 16) & 255) + 0.59 * ((code >> 8) & 255) + 0.11 * (code & 255)) / 255;
}

/** Without a gradient the page's own light ground shows. */
const isLight = (gradient: readonly string[] = []) =>
  !gradient.every(Boolean) || gradient.reduce((sum, colour) => sum + brightness(colour), 0) >= 0.8 * gradient.length;

interface HeadProps {
  /** Index of the page's tab. Any other page has a white head. */
  markId?: number;
  children: ReactNode;
}

/** Gives the head blocks an ink that stands out from the gradient of the banner's present slide. */
export const InkedHead = observer(function InkedHead({ markId, children }: HeadProps) {
  const headColor = markId === undefined ? undefined : appStore.pageAt(markId).page?.headColor;
  return <HeadInk value={isLight(headColor?.colors[headColor.index]) ? colors.title : white}>{children}</HeadInk>;
});
