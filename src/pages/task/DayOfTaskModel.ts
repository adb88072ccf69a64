import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { noop } from '~/config/constants';
import { Loading } from '~/feedback/Loading';
import { userCenterApi } from '~/services/userCenterApi';
import type { PointsTask, PointsTaskList, SignInInfo } from '~/services/userCenterTypes';

type Api = Pick<typeof userCenterApi, 'doSignOn' | 'doGetReward' | 'getSingOnInfo' | 'taskList'>;

/** Today carries a word in place of its number. */
export const isToday = ({ date }: SignInInfo['list'][number]) => Number.isNaN(Number(date));

const sum = (a: number | undefined, b: number) => (Number(a) || 0) + (Number(b) || 0);

/** The daily sign-in and the points tasks of one task home. */
export class DayOfTaskModel {
  signOnInfo: Partial<SignInInfo> = {};
  taskList: Partial<PointsTaskList> = {};
  /** The tasks couldn't be loaded. */
  hasFailed = false;
  /** Of which day the sign-in and the tasks are. */
  private day = '';
  private reading: Promise<unknown> | undefined = undefined;

  constructor(private readonly api: Api = userCenterApi) {
    const plain = { api: false, day: false, reading: false } as const;
    makeAutoObservable<this, keyof typeof plain>(
      this,
      { ...plain, signOnInfo: observableRef, taskList: observableRef },
      { autoBind: true },
    );
  }

  /** Loads what is missing, and all of it again on another day. */
  async refresh() {
    this.reading ??= this.read().finally(() => {
      this.reading = undefined;
    });
    await this.reading;
  }

  private async read() {
    const { signOnInfo, taskList } = this;
    const today = new Date().toDateString();
    const isOld = today !== this.day;
    this.hasFailed = false;
    const [info, tasks] = await Promise.all([
      isOld || signOnInfo.status === undefined ? this.api.getSingOnInfo().catch(noop) : undefined,
      isOld || !taskList.list ? this.api.taskList().catch(noop) : undefined,
    ]);
    // What the user did meanwhile is newer.
    if (info && signOnInfo === this.signOnInfo) this.changeSignOnInfo(info);
    if (tasks && taskList === this.taskList) this.changeTaskList(tasks);
    if (info && tasks) this.day = today;
    runInAction(() => {
      this.hasFailed = !this.taskList.list;
    });
  }

  /** The server may have done what it gave no answer to, or know more than this page. */
  private async readAgain() {
    await this.reading;
    this.day = '';
    await this.refresh();
  }

  get rules() {
    const { status, rule_txt } = this.signOnInfo;
    return [...(Number(status) === 1 && rule_txt ? [rule_txt] : []), ...(this.taskList.rule ?? [])];
  }

  changeSignOnInfo(info: Partial<SignInInfo>) {
    this.signOnInfo = info;
  }

  changeTaskList(list: PointsTaskList) {
    this.taskList = list;
  }

  /** Signs in for today. Resolves nothing when the server refuses. */
  async doSignOn() {
    const answer = await busy(() => this.api.doSignOn());
    if (!answer) {
      await this.readAgain();
      return undefined;
    }
    const { user_continue_days, reward_amount, jifen_name } = answer;
    const info = this.signOnInfo;
    runInAction(() => {
      this.signOnInfo = {
        ...info,
        user_continue_days,
        credit_amount: sum(info.credit_amount, Number(reward_amount)),
        list: info.list?.map(day => (isToday(day) ? { ...day, status: 1 } : day)),
        today_status: 1,
      };
    });
    return { days: user_continue_days, score: reward_amount, unit: jifen_name };
  }

  /** Collects the points of a finished task. Resolves nothing when the server refuses. */
  async getReward(task_id: PointsTask['task_id']) {
    const isCollected = await busy(async () => {
      await this.api.doGetReward({ task_id });
      return true;
    });
    if (!isCollected) {
      await this.readAgain();
      return undefined;
    }
    const { list = [], unit } = this.taskList;
    const score = list.find(task => task.task_id === task_id)?.reward_amount ?? 0;
    runInAction(() => {
      this.taskList = { ...this.taskList, list: list.map(task => (task.task_id === task_id ? { ...task, user_finish_status: 1 } : task)) };
      this.signOnInfo = { ...this.signOnInfo, credit_amount: sum(this.signOnInfo.credit_amount, score) };
    });
    return { unit, score };
  }
}

async function busy<T>(ask: () => Promise<T>) {
  Loading.show();
  try {
    return await ask();
  } catch {
    return undefined;
  } finally {
    Loading.hide();
  }
}
