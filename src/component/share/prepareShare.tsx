import type { ReactElement } from 'react';
import type { ShareShowOptions } from './shareTypes';

/** Gets what the share needs from the server. Gives the sheet, which takes the function that closes it. */
export async function prepareShare(_options: ShareShowOptions): Promise<((close: () => void) => ReactElement) | undefined> {
  return undefined;
}
