import { useEffect, useLayoutEffect, useRef } from 'react';
import { LayerFrame, type LayerFrameProps } from './LayerFrame';
import { type OverlayHandle, type OverlayLayer, overlay } from './overlay';

export interface ModalLayerProps extends LayerFrameProps {
  visible?: boolean;
  /** The back key. Without it the key does nothing while the layer is shown. */
  onBack?: () => void;
  /** False: it comes and goes at once. */
  animated?: boolean;
  layer?: OverlayLayer;
}

/**
 * Shows its children in the overlay host while `visible`. Their owner keeps control of them, but they stand outside its
 * tree: they see none of its contexts, so they navigate through `navigationService`.
 */
export function ModalLayer({ visible = false, onBack, animated = true, layer = 'sheet', ...frame }: ModalLayerProps) {
  const shown = useRef<OverlayHandle>(undefined);

  // After every render, for the children may have changed; before the paint, or a controlled input would lose its caret.
  useLayoutEffect(() => {
    if (!visible) shown.current?.destroy();
    else if (shown.current?.isOpen) shown.current.update(<LayerFrame {...frame} />, onBack);
    else shown.current = overlay.mount(<LayerFrame {...frame} />, layer, { onBack, animated });
  });
  useEffect(() => () => shown.current?.destroy(), []);
  return null;
}
