/*
 * Checks that a draft stays with the merchant who was known when its editor first needed a key.
 * The steps build on each other, as each uses the session, the store and the drafts left by the
 * one before.
 */
import { merchantSession } from '~/core/merchantSession';
import { shopStore } from '~/stores/shopStore';
import { EditorDraft } from './editorDraft';
import { shopLoginService } from './login/shopLoginService';

/**
 * Each `Once` reply serves a single call, in order.
 */
const rights = jest.spyOn(shopLoginService, 'user_get_right');

test('each merchant has drafts of their own, also when a link opens the editor first', async () => {
  merchantSession.begin('a');
  rights.mockRejectedValueOnce(new Error('offline'));
  const first = new EditorDraft('promote_task');
  expect(await first.save({ title: 'A' })).toBe(false);

  rights.mockResolvedValueOnce({ id: 801 });
  expect(await first.save({ title: 'A' })).toBe(true);
  expect(shopStore.userRight.id).toBe(801);

  merchantSession.begin('b');
  rights.mockResolvedValueOnce({ id: 802 });
  const second = new EditorDraft('promote_task');
  expect(await second.load()).toBeUndefined();
  // The first editor still lies below the login.
  await first.save({ title: 'A2' });
  expect(await second.load()).toBeUndefined();

  // Puts the first merchant back, so a new draft finds what was written while the second one was
  // logged in.
  shopStore.changeUserRight({ id: 801 });
  expect(await new EditorDraft('promote_task').load()).toEqual({ title: 'A2' });
  await first.remove();
  expect(await first.load()).toBeUndefined();
});
