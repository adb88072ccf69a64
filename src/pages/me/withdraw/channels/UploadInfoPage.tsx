/*
 * Collects a name and number in local state and the photos through useIdPhotos, then sends them
 * together in one upload. Submitting checks name, number and photos in that order and reports the
 * first fault alone. A confirmed upload replaces this screen, while a failed one is reported and
 * leaves what was typed in place for another try.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { withdrawApi } from '~/services/withdrawApi';
import { Text } from '~/theme/Text';
import { checkRule } from '~/utils/checkRule';
import { FormInputCell } from '../form/FormInputCell';
import { IdCardSlots, PhotoRequirements } from '../form/IdCardPhotos';
import { missingPhoto, useIdPhotos } from '../form/useIdPhotos';
import { WithdrawPage } from '../form/WithdrawPage';
import { WithdrawSafetyTip } from '../form/WithdrawSafetyTip';
import { withdrawFormStyles as styles } from '../form/withdrawFormStyles';

/** Who signs the contract: name, number and photos of the ID card. */
export default function UploadInfoPage() {
  const screen = useScreen();
  const runOnce = useAsyncLock();
  const { photos, ask, sheet } = useIdPhotos();
  const [person, setPerson] = useState({ name: '', identity_num: '' });
  const [isBusy, setBusy] = useState(false);
  // The field is the type of the cell that was edited, so the cell types must equal the keys of
  // person. A cell with another type would add a key that neither the checks nor the inputs read.
  const change = (text: string, field: string) => setPerson(current => ({ ...current, [field]: text }));

  const submit = async () => {
    if (!checkRule(person.name, 'RealName')) return Toast.show('姓名输入有误，请输入正确的姓名');
    if (!checkRule(person.identity_num, 'IdCard')) return Toast.show('身份证号输入有误，请输入正确的身份证号');
    const missing = missingPhoto(photos);
    if (missing) return Toast.show(missing);
    setBusy(true);
    try {
      // Navigation waits for the result and needs exactly true, not just a truthy answer. Awaiting
      // within the try also lets a rejected upload reach the catch.
      if ((await withdrawApi.uploadIdentity({ ...person, ...photos })) === true) screen.replace('CashInfoPage', { pageType: 'upload' });
    } catch (error) {
      if (screen.isUppermost()) Toast.errorHandle(error);
    } finally {
      setBusy(false);
    }
  };
  return (
    <WithdrawPage title="证件上传" button={{ title: '下一步', disabled: isBusy, onPress: () => void runOnce(submit) }}>
      <WithdrawSafetyTip />
      <View style={styles.group}>
        <FormInputCell type="name" title="真实姓名" placeholder="请输入真实姓名" value={person.name} onChangeText={change} />
        <FormInputCell
          type="identity_num"
          title="身份证号码"
          placeholder="请输入身份证号码"
          value={person.identity_num}
          onChangeText={change}
          needLine={false}
        />
      </View>
      <Text style={styles.photoTitle}>请上传您的身份证正反面</Text>
      <IdCardSlots photos={photos} onPress={ask} />
      <PhotoRequirements />
      {sheet}
    </WithdrawPage>
  );
}
