import { type PromoteLevelOption, promoteService } from './promoteService';

/** The level that every user has. */
export const baseLevel = '普通会员';

/** The member levels that a task may ask for. */
export const loadLevels = async (): Promise<PromoteLevelOption[]> => [
  { name: baseLevel, id: 0 },
  ...(await promoteService.getLevleList({ is_show: 1 })),
];

/** -1 for a name that isn't among them. */
export const levelId = (levels: readonly PromoteLevelOption[], name: string) => levels.findLast(level => level.name === name)?.id ?? -1;
