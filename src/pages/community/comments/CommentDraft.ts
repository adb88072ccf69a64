import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { Toast } from '~/feedback/Toast';

/** Whose text is answered. */
export interface CommentTarget {
  id: number;
  nickname: string;
}

interface DraftOptions {
  /** Rejects with a message. */
  send: (content: string, target?: CommentTarget) => Promise<unknown>;
  /** The server has taken it. */
  onSent: () => void;
  /** A text that isn't sent yet keeps its target while the input is closed. */
  keepsTarget?: boolean;
}

/** A comment while it is written. One is sent at a time. */
export class CommentDraft {
  text = '';
  target?: CommentTarget = undefined;
  isOpen = false;
  private isSending = false;

  constructor(private readonly options: DraftOptions) {
    makeAutoObservable<this, 'options' | 'isSending'>(
      this,
      { target: observableRef, options: false, isSending: false },
      { autoBind: true },
    );
  }

  write(text: string) {
    this.text = text;
  }

  open(target?: CommentTarget) {
    if (target) this.target = target;
    this.isOpen = true;
  }

  close() {
    this.isOpen = false;
    if (!this.options.keepsTarget || this.text === '') this.target = undefined;
  }

  /** Sends text and target as they stand at the press, and closes the input. */
  async submit() {
    const { text, target } = this;
    this.close();
    if (text === '') return;
    if (this.isSending) {
      this.target = target;
      Toast.show('回复频繁，请稍后');
      return;
    }
    this.isSending = true;
    try {
      await this.options.send(text, target);
      runInAction(() => this.drop(text, target));
      this.options.onSent();
    } catch (error) {
      Toast.errorHandle(error);
    } finally {
      this.isSending = false;
    }
  }

  /** What was written meanwhile stays, with its target. */
  private drop(text: string, target?: CommentTarget) {
    if (this.text.startsWith(text)) this.text = this.text.slice(text.length);
    if (this.target === target && this.text === '' && !this.isOpen) this.target = undefined;
  }
}
