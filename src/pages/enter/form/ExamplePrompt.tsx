/*
 * Shows sample pictures and a short hint in a prompt, chosen by name from a fixed table. The name
 * is also the switch: without one there is no example and the prompt is hidden, so the owner
 * closes it by clearing the name.
 */
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { ThemedPromptModal } from '~/component/modals/ThemedPromptModal';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';

/**
 * The shape must match the name of a style below, as it is used to look one up. Captions serve as
 * keys and so must differ within one example.
 */
interface Example {
  title: string;
  text: string;
  pictures: readonly { source: number; caption: string; shape: 'wide' | 'card' }[];
}

/**
 * With satisfies the entries are checked against Example while the table keeps its exact keys,
 * from which ExampleName is derived. A new entry therefore extends the type by itself.
 */
const examples = {
  licence: {
    title: '拍摄或上传企业营业执照',
    text: '营业执照完整，企业信用代码清晰',
    pictures: [{ source: Images.ziying_yyzz, caption: '示例', shape: 'wide' }],
  },
  permit: {
    title: '拍摄或上传相关行业许可证',
    text: '许可证照片完整清晰',
    pictures: [{ source: Images.xukezhen, caption: '示例', shape: 'wide' }],
  },
  idCard: {
    title: '拍摄或上传身份证照片',
    text: '身份证完整，身份证号码清晰',
    pictures: [
      { source: Images.ziying_sfz_z, caption: '身份证人像面', shape: 'card' },
      { source: Images.ziying_sfz_f, caption: '身份证国徽页', shape: 'card' },
    ],
  },
} satisfies Record<string, Example>;

export type ExampleName = keyof typeof examples;

/** How a photo should look. */
export function ExamplePrompt({ name, onClose }: { name?: ExampleName; onClose: () => void }) {
  // An undefined name stops at && and gives undefined, so the table is never asked for it.
  const example: Example | undefined = name && examples[name];
  return (
    <ThemedPromptModal
      visible={example !== undefined}
      setModalVisible={onClose}
      boxWidth={290}
      cancelButton={false}
      title={example?.title}
      contentView={
        example && (
          <>
            <Text style={styles.text}>{example.text}</Text>
            <View style={styles.pictures}>
              {example.pictures.map(({ source, caption, shape }) => (
                <View key={caption}>
                  <Image source={source} resizeMode="contain" style={styles[shape]} />
                  <Text style={styles.caption}>{caption}</Text>
                </View>
              ))}
            </View>
          </>
        )
      }
    />
  );
}

/**
 * The two sizes suit the number of pictures: two cards side by side take 230 in design sizes,
 * while a single wide picture takes 200.
 */
const styles = StyleSheet.create(
  px2dp(
    {
      text: { fontSize: 13, textAlign: 'center', color: colors.content },
      pictures: { marginTop: 14, flexDirection: 'row', justifyContent: 'space-evenly' },
      wide: { width: 200, height: 130, backgroundColor: 'transparent' },
      card: { width: 115, height: 76, backgroundColor: 'transparent' },
      caption: { marginTop: 6, fontSize: 12, textAlign: 'center', color: colors.content },
    },
    { uiWidthPx: 375 },
  ),
);
