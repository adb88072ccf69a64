/** The tabs of the lists of taken tasks, with the server's codes. */
export const taskTabs = [
  { title: '活动中', type: 2 },
  { title: '活动结束', type: 1 },
] as const;
export const taskTabTitles = taskTabs.map(({ title }) => title);
