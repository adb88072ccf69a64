import type { ReactElement } from 'react';
import { ShareSheetView } from './ShareSheetView';
import { type ShareKind, shareKinds } from './shareKinds';
import type { ShareShowOptions } from './shareTypes';

type MakeSheet = (close: () => void, isOpen: () => boolean) => ReactElement;

/** Gets what the share needs. Gives the sheet, which takes how to close it; nothing for an unknown type. */
export async function prepareShare({ show = true, shareType, shareParams }: ShareShowOptions): Promise<MakeSheet | undefined> {
  const kind = shareKinds[shareType] as ShareKind | undefined;
  if (!show || !kind) return undefined;
  const shareOptions = await kind.load(shareParams);
  return (close, isOpen) => <ShareSheetView kind={kind} shareOptions={shareOptions} modalHide={close} isOpen={isOpen} />;
}
