/*
 * Shows a growing number of identical default avatars, one for each entry counted in the data,
 * while the list component asks for more or for a reset.
 */
import { useMemo, useState } from 'react';
import { LuckyParticipants } from '~/component/lucky/LuckyParticipants';
import { settings } from '~/config/settings';

const perRow = 8;
/**
 * Gives 2, 7 and 12 rows for pages 1, 2 and 3, thus 16, 56 and 96 places.
 */
const rowsAt = (page: number) => 5 * page - 3;

/** Who takes part in an activity, two rows at first. */
export function ParticipantGrid({ data }: { data: readonly unknown[] }) {
  const [page, setPage] = useState(1);
  const shown = Math.min(data.length, rowsAt(page) * perRow);
  const avatars = useMemo(() => Array.from({ length: shown }, () => ({ avatar: settings.defaultAvatar })), [shown]);
  return (
    <LuckyParticipants
      data={avatars}
      totalNum={data.length}
      hasMore={shown < data.length}
      getJoinUsers={isReset => setPage(isReset ? 1 : page + 1)}
    />
  );
}
