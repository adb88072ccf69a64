import type { ReactNode } from 'react';
import { PartBoundary } from '../CatchError';

const Row = ({ draw }: { draw: () => ReactNode }) => draw();

/** Turns a list's `renderItem` into one whose failure costs a single row. */
export const guardRow =
  <Info,>(renderItem: (info: Info) => ReactNode) =>
  (info: Info) => (
    <PartBoundary name="ListRow">
      <Row draw={() => renderItem(info)} />
    </PartBoundary>
  );
