/*
 * Checks what CommentDraft keeps and drops around a sending, with a send function whose answers
 * the tests give by hand.
 */
import { Toast } from '~/feedback/Toast';
import { CommentDraft } from './CommentDraft';

const first = { id: 7, nickname: '木木' };
const second = { id: 8, nickname: '小陈' };

/**
 * Each call of send adds its two settlers to the list, so answers[0] decides the first comment at
 * the moment a test chooses.
 */
function startDraft(keepsTarget = true) {
  const answers: { resolve: () => void; reject: (error: object) => void }[] = [];
  const send = jest.fn((..._: unknown[]) => new Promise<void>((resolve, reject) => answers.push({ resolve, reject })));
  return { answers, send, draft: new CommentDraft({ send, onSent: () => {}, keepsTarget }) };
}

// The second press meets a sending under way: it is refused with a toast, and text and target
// stay. When the first comment is accepted, the field no longer begins with "好的", so nothing is
// cut off.
test('what is written while a comment is on its way stays, with its target', async () => {
  const show = jest.spyOn(Toast, 'show').mockReturnValue();
  const { draft, send, answers } = startDraft();
  draft.open(first);
  draft.write('好的');
  const sending = draft.submit();
  expect([draft.isOpen, draft.text]).toEqual([false, '好的']);
  draft.open(second);
  draft.write('在哪里？');
  await draft.submit();
  expect(show).toHaveBeenCalledWith('回复频繁，请稍后');
  answers[0]?.resolve();
  await sending;
  expect([draft.text, draft.target]).toEqual(['在哪里？', second]);
  void draft.submit();
  expect(send.mock.calls).toEqual([
    ['好的', first],
    ['在哪里？', second],
  ]);
});

// This draft gives up its target on closing, so the refused text stays but the person has to be
// chosen again.
test('a refused comment can be sent again, to the same one', async () => {
  jest.spyOn(Toast, 'errorHandle').mockReturnValue();
  const { draft, send, answers } = startDraft(false);
  draft.open(first);
  draft.write('好的');
  const sending = draft.submit();
  answers[0]?.reject({ message: '作者已关闭评论' });
  await sending;
  expect(draft.text).toBe('好的');
  draft.open(first);
  void draft.submit();
  expect(send).toHaveBeenLastCalledWith('好的', first);
});

// The text survives in all three cases; the target stays only when it may be kept and there is
// text to go with it.
test.each([
  [true, '写了一半', first],
  [true, '', undefined],
  [false, '写了一半', undefined],
])('closed (keeps its target: %s) with the text "%s"', (keepsTarget, text, target) => {
  const { draft } = startDraft(keepsTarget);
  draft.open(first);
  draft.write(text);
  draft.close();
  expect([draft.text, draft.target]).toEqual([text, target]);
});
