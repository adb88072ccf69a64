import { StyleSheet } from 'react-native';
import { QdzPageName } from '~/config/pageNames';
import { navigationService } from '~/navigation/navigationService';
import { colors } from '~/theme/colors';
import { AgreementText } from '../AgreementText';
import { openDialog } from '../dialog/openDialog';

/** After the way back the text keeps most of its own styles, after "关闭" none. */
const styleRules = { back: { ignoredStyles: ['fontFamily' as const, 'display' as const] }, close: undefined };

/** Asks for consent to the registration agreement. Its pages ask again when they are left. */
export function openRegisterConsent(leftBy: 'back' | 'close') {
  const dialog = openDialog.open({
    title: '注册声明',
    titleStyle: styles.title,
    isNeed: true,
    isConfirmFull: true,
    contentComponent: (
      <AgreementText
        styleRules={styleRules[leftBy]}
        onOpen={page => {
          dialog.destroy();
          navigationService.goToRoute(QdzPageName.Linker, { type: 'register', ...page });
        }}
      />
    ),
    cancelText: '不同意',
    cancelBtnStyle: styles.refuse,
    cancelTextStyle: styles.refuseText,
    cancelPress: navigationService.goBack,
    confirmText: '同意',
    confirmBtnStyle: styles.agree,
    confirmTextStyle: styles.agreeText,
  });
  return dialog;
}

const styles = StyleSheet.create({
  title: { marginBottom: 0 },
  refuse: { borderColor: colors.content },
  refuseText: { color: colors.content, fontSize: 15 },
  agree: { backgroundColor: colors.mainColor },
  agreeText: { color: colors.font, fontSize: 15 },
});
