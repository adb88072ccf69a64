/*
 * Loads the headlines once on mounting and turns each into a line of the strip; a failed request
 * or an absent answer leaves it without lines.
 */
import { useEffect, useState } from 'react';
import { type BroadcastLine, BroadcastStrip } from '~/component/views/BroadcastStrip';
import { noop } from '~/config/constants';
import { homeAPI } from '~/services/homeAPI';

/** What other users have earned lately. */
export function HeadLine() {
  const [lines, setLines] = useState<BroadcastLine[]>([]);
  useEffect(() => {
    let isOpen = true;
    homeAPI.loadHomeHeadlines().then(answer => {
      if (isOpen)
        setLines((answer ?? []).map(({ uname, msg, commission }) => ({ name: uname, text: msg, amount: commission, unit: '元' })));
    }, noop);
    // An answer that comes after unmounting is dropped.
    return () => {
      isOpen = false;
    };
  }, []);
  return <BroadcastStrip title="头条播报" lines={lines} />;
}
