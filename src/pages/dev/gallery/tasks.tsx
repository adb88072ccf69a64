import { RouteList } from './RouteList';

const pages = {
  每日任务: 'DayOfTaskPage',
  我的任务: 'MyTask',
  推广记录: 'PromoteEnvelope',
  任务说明: 'TaskPage',
} as const;

/** What the task system leads to. */
export default function Tasks() {
  return <RouteList pages={pages} />;
}
