/*
 * Runs whichever form its route names, with texts, checks and requests taken from that form's
 * entry in infoForms. When changing an account it first loads the stored one, keeps that copy
 * beside the typed values and shows a loading view until it is there. Submitting goes through
 * finish, then the checks, then add or edit. Adding leaves navigation to the form's own submit,
 * while editing saves, refreshes the user store and closes here.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useScreen } from '~/core/useScreen';
import { LoadingView } from '~/feedback/LoadingView';
import { Toast } from '~/feedback/Toast';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { userStore } from '~/stores/userStore';
import { Text } from '~/theme/Text';
import { FormInputCell } from '../form/FormInputCell';
import { WithdrawPage } from '../form/WithdrawPage';
import { withdrawFormStyles as styles } from '../form/withdrawFormStyles';
import { faultOf, type InfoFormParams, infoForm, type Values } from './infoForms';
import { useStoredAccount } from './useStoredAccount';

/** Adds or changes the data of a payout account. */
export default function InfoForm({ route: { params } }: { route: { params: InfoFormParams } }) {
  const screen = useScreen();
  const runOnce = useAsyncLock();
  const { required, stored: storedFields, filter, finish, add, edit } = infoForm(params.form);
  const isEdit = params.pageType === 'edit';
  const { heading, note, groups, checks, button } = isEdit ? edit : add;
  const [values, setValues] = useState<Values>({});
  const [stored, setStored] = useState<Values>();
  const [isBusy, setBusy] = useState(false);
  const account = useStoredAccount(isEdit);

  useEffect(() => {
    if (!account) return;
    // Translates stored names into form fields: in qiying, bank_account begins with the account's
    // salary_account. A missing value becomes an empty text, so the inputs and checks get strings.
    const texts = Object.fromEntries(Object.entries(storedFields).map(([field, name]) => [field, String(account[name] ?? '')]));
    setStored(texts);
    setValues(texts);
  }, [account, storedFields]);

  const change = (text: string, field: string) => setValues(current => ({ ...current, [field]: text }));

  const submit = async () => {
    // The checks see the finished values. A newly typed company name of only Latin letters is
    // reduced to an empty text by finish, and so is refused here before any request.
    const finished = finish?.(values, stored ?? {}) ?? values;
    const fault = faultOf(finished, checks);
    if (fault) return Toast.show(fault);
    setBusy(true);
    try {
      // The await keeps a rejected submission inside this try. Returning the bare promise would
      // bypass the catch and clear the busy state before the work is done.
      if (!isEdit) return await add.submit(finished, screen, params);
      await edit.save(finished);
      void userStore.getWithdrawalInfo();
      if (edit.savedText && screen.isUppermost()) Toast.show(edit.savedText);
      screen.close();
    } catch (error) {
      if (screen.isUppermost()) Toast.errorHandle(error);
    } finally {
      setBusy(false);
    }
  };

  const isReady = !isEdit || stored !== undefined;
  return (
    <WithdrawPage title="信息提交" button={{ title: button, disabled: isBusy || !isReady, onPress: () => void runOnce(submit) }}>
      {note && <Text style={styles.tips}>{note}</Text>}
      {isReady ? (
        groups.map((cells, place) => (
          <View key={cells[0]?.title} style={styles.group}>
            {heading && place === 0 && <Text style={styles.heading}>{heading}</Text>}
            {cells.map(({ type, title, placeholder, fixed }) => (
              <FormInputCell
                key={title}
                type={type}
                title={title}
                placeholder={placeholder}
                value={fixed ?? values[type]}
                canEdit={fixed === undefined}
                required={required}
                clean={filter}
                onChangeText={change}
              />
            ))}
          </View>
        ))
      ) : (
        <LoadingView.Default />
      )}
    </WithdrawPage>
  );
}
