/*
 * Shows a fixed notice about the changed privacy policy and user agreement, ending in links to
 * both. The app's name is filled in from hostApp, and titles and addresses come from
 * agreementPages. A press on a link hands its title and address to the Linker route.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { type AgreementPage, agreementPages } from '~/config/agreementPages';
import { QdzPageName } from '~/config/pageNames';
import { navigationService } from '~/core/navigationService';
import { hostApp } from '~/host/app';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';

/**
 * A Text rather than a button, because it is nested in the notice's own Text and has to flow
 * within the sentence. The brackets 《 》 stay outside, so they are neither coloured nor pressable.
 */
const AgreementLink = ({ page: { title, link } }: { page: AgreementPage }) => (
  <Text
    accessibilityRole="link"
    onPress={() => navigationService.goToRoute(QdzPageName.Linker, { type: '', title, link })}
    style={styles.link}
  >
    {title}
  </Text>
);

/** Tells that the agreements have changed. */
export default function Statement() {
  // Used twice, in the greeting and in the closing sentence. The breaks between paragraphs come
  // from the \n in the strings, since JSX drops the line breaks between its children.
  const name = hostApp.displayName;
  return (
    <SafeAreaView contentBg={colors.elbg}>
      <Header title="声明" containerStyle={styles.header} />
      <ScrollView contentContainerStyle={styles.content}>
        <Text style={styles.text}>
          {`尊敬的用户，感谢您使用${name}！\n`}
          {`为了更好地保护您的权益，并遵守相关监管要求，我们更新了隐私政策和用户协议，特向您说明如下：\n`}
          {`1、为向您提供服务，我们会收集必要的信息，并依法使用这些信息；\n`}
          {`2、经您同意，我们会收集您的位置信息，用于为您推荐附近的本地生活服务，您可以拒绝或撤回同意；\n`}
          {`3、未经您同意，我们不会向第三方共享您的信息，也不会将其用于其他用途；\n`}
          {`4、您可以访问、更正、删除您的信息，也可以注销您的账号。\n`}
          {`您使用${name}，即表示您同意接受《`}
          <AgreementLink page={agreementPages.terms} />
          》和《
          <AgreementLink page={agreementPages.privacy} />
          》的约束
        </Text>
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  header: { backgroundColor: colors.elbg },
  content: { padding: 20 },
  text: { fontSize: 14, lineHeight: 26 },
  link: { color: colors.theme },
});
