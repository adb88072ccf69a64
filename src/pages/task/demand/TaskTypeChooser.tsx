/*
 * Lets a merchant choose a template and a task type, and hands both to the owner once the
 * publishing notice is accepted. One modal layer shows either the choosing sheet or the notice,
 * and going back from the notice leads to the sheet before the layer closes. Loading the notice
 * successfully also ticks the acceptance box. The state lives in this component rather than in the
 * layer's content, so hiding the layer keeps the choices. Short messages go through a modal that
 * registers itself in a ref.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { HtmlContentView } from '~/component/HtmlContentView';
import { Image } from '~/component/image/Image';
import { Header } from '~/component/views/HeaderBar';
import { noop } from '~/config/constants';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { movedUnderFinger } from '~/feedback/tapShield';
import { Diment, statusBarHeight } from '~/host/metrics';
import { colors } from '~/theme/colors';
import { ControlIcon } from '~/theme/icons/ControlIcon';
import { Images } from '~/theme/icons/images';
import { labelSize } from '~/theme/labelSize';
import { dp, px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { taskItemService } from '../square/taskItemService';
import { type TimedMessage, TimedMessageModal } from './TimedMessageModal';

export interface TaskTemplateEntry {
  /**
   * The source of the picture on the card.
   */
  url: string;
  name: string;
  /** Empty for a task that the merchant writes from nothing. */
  id: number | string;
}

/** 1 for everybody, 2 for appointed users. */
export type TaskType = 1 | 2;

interface TaskTypeChooserProps {
  /**
   * Controls just the layer's visibility; the component and its state remain while this is false.
   */
  show: boolean;
  close: () => void;
  templateList?: readonly TaskTemplateEntry[];
  /**
   * Gets the chosen template's id and the task type. It is called after the notice has been
   * accepted, and closing the chooser is left to the owner.
   */
  selectItem?: (id: TaskTemplateEntry['id'], type: TaskType) => void;
}

/**
 * The explicit tuple type keeps the first members as TaskType, so that a row can pass its value
 * straight to setType.
 */
const types: [TaskType, string][] = [
  [1, '不限'],
  [2, '指定任务'],
];

/** Asks which kind of task a merchant wants to publish. It remembers the choices while its owner lives. */
export function TaskTypeChooser({ show, close, templateList = [], selectItem = noop }: TaskTypeChooserProps) {
  // An index into templateList, not an id: if the owner reorders the list, the choice stays with
  // the place.
  const [card, setCard] = useState(0);
  const [type, setType] = useState<TaskType>(1);
  // Changed by the box itself and by a successful load of the notice. confirm refuses to go on
  // while it is false.
  const [isAccepted, setAccepted] = useState(false);
  const [isPolicy, showPolicy] = useState(false);
  // Sheet and notice take each other's place inside the same layer, so the tap shield is told
  // before each switch. Use this and not showPolicy directly.
  const setPolicy = (isShown: boolean) => {
    movedUnderFinger();
    showPolicy(isShown);
  };
  // Keeps the last loaded text. Opening the notice again shows it at once, until the new answer
  // replaces it.
  const [policy, setPolicyText] = useState('');
  const message = useRef<TimedMessage>(undefined);
  // The list may have become shorter since.
  const chosen = card < templateList.length ? card : 0;

  // The notice opens before its text is there. Success fills it in and counts as acceptance;
  // failure shows a message, returns to the sheet and leaves the box as it was.
  const readPolicy = async () => {
    setPolicy(true);
    try {
      setPolicyText(await taskItemService.pushTaskPolicy());
      setAccepted(true);
    } catch {
      message.current?.show('获取协议失败');
      setPolicy(false);
    }
  };
  // Acceptance is asked for before the entry is looked up. With an empty template list the entry
  // is undefined, so an accepted notice leads to no call.
  const confirm = () => {
    const entry = templateList[chosen];
    if (!isAccepted) message.current?.show('请先勾选阅读发布须知');
    else if (entry) selectItem(entry.id, type);
  };
  // Shared by the layer's back action, its backdrop and the arrow in the notice's header. From the
  // notice it takes one step to the sheet; from the sheet it closes the chooser.
  const back = () => (isPolicy ? setPolicy(false) : close());

  // Built on each render but placed in the layer only while the notice is hidden. Its cancel
  // button calls close directly, as there is no notice to step back from.
  const sheet = (
    <View style={styles.sheet}>
      <Text style={styles.title}>选择模块</Text>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.cards} contentContainerStyle={styles.cardRow}>
        {templateList.map(({ url, name, id }, index) => (
          <Touchable
            key={id}
            accessibilityRole="radio"
            accessibilityLabel={name}
            aria-checked={index === chosen}
            onPress={() => setCard(index)}
            containerStyle={[styles.card, index === chosen && styles.chosenCard]}
          >
            <Image source={url} style={styles.picture} />
            <Text numberOfLines={2} style={styles.name}>
              {name}
            </Text>
          </Touchable>
        ))}
      </ScrollView>
      <Text style={styles.title}>选择任务类型</Text>
      <Text style={styles.hint}>选择“指定任务”时，只有指定的用户才能够查看和接取。</Text>
      <View style={styles.types}>
        {types.map(([value, name]) => (
          <Touchable
            key={value}
            accessibilityRole="radio"
            accessibilityLabel={name}
            aria-checked={type === value}
            onPress={() => setType(value)}
            containerStyle={styles.type}
          >
            <Image source={type === value ? Images.oto_chosen : Images.ziying_unselected} style={styles.mark} />
            <Text>{name}</Text>
          </Touchable>
        ))}
      </View>
      <View style={styles.notice}>
        <Touchable
          accessibilityRole="checkbox"
          accessibilityLabel="阅读并同意"
          aria-checked={isAccepted}
          onPress={() => setAccepted(!isAccepted)}
          containerStyle={styles.box}
        >
          <Image source={isAccepted ? Images.task_check_box : Images.task_uncheck_box} style={styles.mark} />
        </Touchable>
        <Touchable accessibilityRole="link" onPress={() => void readPolicy()}>
          <Text style={styles.link}>《发布任务须知》</Text>
        </Touchable>
      </View>
      <View style={styles.buttons}>
        <Touchable accessibilityRole="button" onPress={close} containerStyle={[styles.button, styles.quiet]}>
          <Text>取消</Text>
        </Touchable>
        <Touchable accessibilityRole="button" onPress={confirm} containerStyle={styles.button}>
          <Text style={styles.white}>确定</Text>
        </Touchable>
      </View>
    </View>
  );
  // The message modal stands beside the layer and not inside it, so switching between sheet and
  // notice doesn't unmount it.
  return (
    <>
      <ModalLayer visible={show} align={isPolicy ? 'fill' : 'bottom'} dim="rgba(0,0,0,0.3)" onBack={back} onBackdrop={back}>
        {isPolicy ? (
          <View style={styles.policy}>
            <Header
              title="发布须知"
              leftComponent={
                <Touchable accessibilityRole="button" accessibilityLabel="返回" onPress={back} containerStyle={styles.back}>
                  <ControlIcon name="angle-left" size={25} color={colors.font} />
                </Touchable>
              }
              containerStyle={styles.header}
            />
            <ScrollView style={styles.policyText}>
              <HtmlContentView html={policy} />
            </ScrollView>
          </View>
        ) : (
          sheet
        )}
      </ModalLayer>
      <TimedMessageModal
        onRef={modal => {
          // Calls through this ref use ?. because it is empty until the modal has reported itself.
          message.current = modal;
        }}
      />
    </>
  );
}

/**
 * Screen and status bar heights are read once, when the module loads. The notice's text gets what
 * remains of the screen: a height of 800 and a status bar of 24 give 800 - 24 - 88 = 688.
 */
const styles = StyleSheet.create(
  px2dp(
    {
      sheet: {
        paddingHorizontal: 15,
        paddingTop: 20,
        paddingBottom: px2dp._not(12),
        borderTopLeftRadius: 20,
        borderTopRightRadius: 20,
        backgroundColor: colors.elbg,
      },
      title: { fontSize: 16, fontWeight: 'bold' },
      cards: { flexGrow: 0, marginVertical: 14 },
      cardRow: { gap: px2dp._px2dp(12, 375) },
      card: { width: 104, padding: 6, borderRadius: 8, borderWidth: 2, borderColor: '#fff', alignItems: 'center' },
      chosenCard: { borderColor: colors.theme },
      picture: { width: 88, height: 88, borderRadius: 6 },
      name: { marginTop: 6, minHeight: dp(34), fontSize: labelSize(13), lineHeight: 17, textAlign: 'center' },
      hint: { marginTop: 8, fontSize: 12, lineHeight: 17, color: colors.content },
      types: { marginTop: 14, flexDirection: 'row', gap: px2dp._px2dp(36, 375) },
      type: { paddingVertical: 4, flexDirection: 'row', alignItems: 'center' },
      mark: { width: 18, height: 18, marginRight: 6 },
      notice: { marginTop: 14, flexDirection: 'row', alignItems: 'center' },
      box: { paddingVertical: 6 },
      link: { fontSize: 13, color: colors.theme },
      buttons: { marginTop: 18, flexDirection: 'row', gap: px2dp._px2dp(12, 375) },
      button: { flex: 1, height: 42, borderRadius: 21, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.theme },
      quiet: { borderWidth: 1, borderColor: colors.lineTip, backgroundColor: colors.elbg },
      white: { color: '#fff' },
      policy: { flex: 1, paddingTop: px2dp._not(statusBarHeight()), backgroundColor: colors.elbg },
      header: { backgroundColor: colors.elbg },
      back: { height: '100%', width: 44, justifyContent: 'center' },
      policyText: { height: px2dp._not(Diment.size.height - statusBarHeight() - 88) },
    },
    { uiWidthPx: 375 },
  ),
);
