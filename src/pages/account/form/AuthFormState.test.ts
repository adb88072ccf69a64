/*
 * Drives AuthFormState without rendering anything: the tests type through change, hand in fake
 * server answers and watch the submit button through a mocked handle. They cover when the invite
 * code is required, which lookup may fill the preview, when the button switches on, where errors
 * appear and that a running submit blocks another.
 */
import { appStore } from '~/core/appStore';
import { Toast } from '~/feedback/Toast';
import { fakeServer, reply } from '~/http/fakeServer';
import { AuthFormState } from './AuthFormState';
import { FIELD, type FieldKey } from './fieldRules';

const toast = jest.spyOn(Toast, 'show').mockImplementation();
const settle = () => new Promise(resolve => setTimeout(resolve, 5));

beforeEach(() => {
  toast.mockClear();
  // With 1 the form has its invite field; the last row below sets "2", which takes it away.
  appStore.appConfig.register_invitation_type = 1;
});

function open(fields: FieldKey[]) {
  const form = new AuthFormState({ fields });
  const active = jest.fn();
  form.submitButton.current = { active, inactive: jest.fn() };
  return { form, active };
}

describe('the invite code', () => {
  it.each([
    ['is required', 1, reply({ require_invite_code: 1 }), false],
    ['may stay empty', 1, reply({ require_invite_code: 0 }), true],
    ['is required while nobody knows', 1, { body: { code: 500, message: '' } }, false],
    ['is not asked for', '2', reply({ require_invite_code: 1 }), true],
  ])('%s', async (_, type, answer, ready) => {
    appStore.appConfig.register_invitation_type = type as number;
    fakeServer(() => answer);
    const { form, active } = open([FIELD.INVITE_CODE]);
    await form.start();
    // With only the invite field, an answer of 0 leaves no required field, so the empty form is
    // ready. An answer of 1 or a failed request keeps the code required.
    expect(active.mock.calls.length > 0).toBe(ready);
    expect(form.hasInviteField).toBe(type === 1);
  });

  it('shows whom the newest text belongs to', async () => {
    const answers: Record<string, (value: unknown) => void> = {};
    const sent = fakeServer(({ query }) => {
      const code = new URLSearchParams(query).get('invite_code') ?? '';
      // Each answer is held back under its code, so the test can let the older lookup finish late.
      return new Promise(resolve => (answers[code] = value => resolve(reply(value))));
    });
    const { form } = open([FIELD.INVITE_CODE]);
    form.change(FIELD.INVITE_CODE, 'A1B2');
    // Four characters are below the minimum of five, so no request goes out.
    expect([form.inviteOb.status, sent.length]).toEqual([0, 0]);

    form.change(FIELD.INVITE_CODE, 'A1B2C');
    await settle();
    form.change(FIELD.INVITE_CODE, 'A1B2C3');
    await settle();
    answers.A1B2C?.({ username: '旧' });
    await settle();
    // The late answer belongs to an older turn and is dropped; the preview still shows the newest
    // lookup running.
    expect(form.inviteOb.status).toBe(1);
    answers.A1B2C3?.({ username: '新' });
    await settle();
    expect(form.inviteOb).toEqual({ status: 3, info: { username: '新' } });

    form.change(FIELD.INVITE_CODE, '');
    expect(form.inviteOb.status).toBe(0);
  });
});

it('keeps the submit button on once every field was right', () => {
  const { form, active } = open([FIELD.MOBILE, FIELD.SMS_CODE]);
  form.change(FIELD.SMS_CODE, '1234');
  // Ten digits fail the rule; the eleventh makes both fields valid. Emptying the field afterwards
  // doesn't switch the button off.
  form.change(FIELD.MOBILE, '1380000000');
  expect(active).not.toHaveBeenCalled();
  form.change(FIELD.MOBILE, '13800000000');
  expect(active).toHaveBeenCalled();
  form.change(FIELD.MOBILE, '');
  expect(form.submitButton.current?.inactive).not.toHaveBeenCalled();
});

it('puts a refusal where it belongs', () => {
  const { form } = open([FIELD.MOBILE, FIELD.INVITE_CODE]);
  form.showFormErrors({ message: { mobile: '已注册', invite_code: '无效', password: '太短' } });
  form.showFormErrors({ message: '' });
  form.showFormErrors(undefined);
  expect(form.errors.mobile.error).toBe('已注册');
  // The password text is dropped because this form has no such field, and the invite code's goes
  // to a toast as it has no error line.
  expect(toast.mock.calls).toEqual([['无效']]);
});

it('sends once however often it is pressed', async () => {
  const { form } = open([FIELD.MOBILE]);
  const action = jest.fn(settle);
  // The second press comes while the first action still runs and is ignored. The empty mobile is
  // passed on, since submit itself doesn't validate.
  await Promise.all([form.submit(action), form.submit(action)]);
  expect(action.mock.calls).toEqual([[{ mobile: '' }]]);
});
