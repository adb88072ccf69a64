import { action, makeObservable, observable } from 'mobx';
import { appStore } from '~/core/appStore';
import { configApi } from '~/services/configApi';
import { failureText } from '~/utils/failureText';
import { authService, type InviterInfo } from '../authService';
import { registersAtOnce } from '../signInFlows';
import { FieldForm, type FieldFormOptions } from './FieldForm';
import { FIELD, type FieldKey } from './fieldRules';

/** The lookup of the typed invite code: 0 none, 1 running, 2 failed, 3 found. */
export interface InvitePreview {
  status: 0 | 1 | 2 | 3;
  info: InviterInfo & { msg?: string };
}

/** The sign-in form's state: besides the fields, who invites the user and whether they must be invited. */
export class AuthFormState extends FieldForm {
  readonly inviteOb: InvitePreview = observable({ status: 0, info: {} });
  /** In spite of its name: the code may stay empty. */
  require_invite_code = false;
  private lookup = 0;

  constructor(options: FieldFormOptions) {
    super(options);
    makeObservable(this, { require_invite_code: observable, checkInviteCode: action });
  }

  get hasInviteField() {
    return this.fields.includes(FIELD.INVITE_CODE) && !registersAtOnce();
  }

  get requiredFields() {
    const needsInvite = this.hasInviteField && !this.require_invite_code;
    return this.fields.filter(key => key !== FIELD.INVITE_CODE || needsInvite);
  }

  /** When the form opens. */
  async start() {
    this.checkActive();
    if (!this.fields.includes(FIELD.INVITE_CODE)) return;
    void this.checkInviteCode();
    // Until the server says otherwise, the code is required.
    const answer = await configApi.neeedInviteCode().catch(() => ({ require_invite_code: 1 }));
    this.require_invite_code = answer?.require_invite_code !== 1;
    this.checkActive();
  }

  change(key: FieldKey, value: string) {
    super.change(key, value);
    if (key === FIELD.INVITE_CODE) void this.checkInviteCode();
  }

  changeCheck = (ticked: boolean) => {
    appStore.isCheck = ticked;
    this.checkActive();
  };

  /** Shows who the typed code belongs to. Only the newest lookup counts. */
  async checkInviteCode() {
    const turn = ++this.lookup;
    const code = this.values.invite_code;
    const show = (preview: InvitePreview) => {
      if (turn === this.lookup) Object.assign(this.inviteOb, preview);
    };
    if (code.length < 5) return show({ status: 0, info: {} });
    show({ status: 1, info: {} });
    await authService.checkInviteCode(code).then(
      info => show({ status: 3, info: info ?? {} }),
      error => show({ status: 2, info: { msg: failureText(error) } }),
    );
  }
}
