import { makeAutoObservable } from 'mobx';

/** From here on the header is solid. */
const solidAt = 200;
/** Without a scroll event for so long, a jump is over. Browsers don't report the end of one. */
const restTime = 150;

/**
 * Where a long detail page stands, for the header over it. Each of its sections has a tab, in the order of `tabs`;
 * blocks report where they begin.
 */
export class DetailScroll {
  /** 0: at the top; 1: the header is solid. */
  fade = 0;
  /** The lit tab. */
  tab = 0;
  tabs: readonly string[] = [];

  private readonly anchors = new Map<string, () => number>();
  private isJumping = false;
  private timer: ReturnType<typeof setTimeout> | undefined = undefined;

  constructor(private readonly scrollTo: (offset: number) => void) {
    makeAutoObservable<this, 'anchors' | 'isJumping' | 'timer' | 'scrollTo'>(
      this,
      { anchors: false, isJumping: false, timer: false, scrollTo: false },
      { autoBind: true },
    );
  }

  setTabs(tabs: readonly string[]) {
    if (tabs.join() !== this.tabs.join()) this.tabs = tabs;
  }

  /** `offset` tells where the section begins by now. */
  place(tab: string, offset: () => number) {
    this.anchors.set(tab, offset);
  }

  scrolled(offset: number) {
    this.fade = Math.min(1, Math.max(0, offset / solidAt));
    if (this.isJumping) this.restSoon();
    else this.tab = this.sectionAt(offset);
  }

  press(index: number) {
    this.tab = index;
    this.isJumping = true;
    this.restSoon();
    this.scrollTo(Math.max(0, this.anchors.get(this.tabs[index] ?? '')?.() ?? 0));
  }

  leave() {
    clearTimeout(this.timer);
  }

  /** A section begins at its anchor; a phone may stop a pixel short of it. */
  private sectionAt(offset: number) {
    const reached = this.tabs.findLastIndex(tab => (this.anchors.get(tab)?.() ?? Number.POSITIVE_INFINITY) <= offset + 1);
    return Math.max(0, reached);
  }

  private restSoon() {
    clearTimeout(this.timer);
    this.timer = setTimeout(() => {
      this.isJumping = false;
    }, restTime);
  }
}
