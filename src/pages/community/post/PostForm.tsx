/*
 * Edits one draft of a post and sends it. The fields, the uploader and the topic sheet write into
 * `draft` through `change`, while the districts live in `place`, which belongs to the parent's
 * hook. `publish` does nothing during an upload, tells the first fault, and otherwise opens a
 * dialog whose confirmation runs `send`. `faultOf` has to run before `requestOf`, since the latter
 * fills in 0 for a missing topic instead of refusing.
 */
import { useRef, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { BottomBar } from '~/component/buttons/BottomBar';
import { Dialog } from '~/component/dialog';
import { CheckedTextInput } from '~/component/forms/CheckedTextInput';
import { FormSection } from '~/component/forms/FormSection';
import { PlainImage } from '~/component/image/PlainImage';
import { MediaUploader, type MediaUploaderRef } from '~/component/pictures/MediaUploader';
import { FormScroll } from '~/component/views/FormScroll';
import { agreementPages } from '~/config/agreementPages';
import { QdzPageName } from '~/config/pageNames';
import { navigationService } from '~/core/navigationService';
import type { OverlayHandle } from '~/feedback/overlay/overlay';
import { Toast } from '~/feedback/Toast';
import { useAnswer } from '~/feedback/useAnswer';
import { Diment } from '~/host/metrics';
import { tellOfChange } from '~/http/tellOfChange';
import type { Amount } from '~/services/userCenterTypes';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { appEvents } from '~/utils/appEvents';
import { type CommunityFeed, type CommunityTopic, socialService } from '../socialService';
import { storedPicture } from '../storedPictures';
import { AreaPickerModal } from './AreaPickerModal';
import { draftOf, faultOf, type PostDraft, postLength, requestOf } from './PostDraft';
import type { useDisplayAreas } from './useDisplayAreas';

/**
 * `place`, `setPlace` and `locate` come from the screen, where the hook already runs while the
 * topics load. A choice of districts therefore isn't part of the draft.
 */
interface PostFormProps extends ReturnType<typeof useDisplayAreas> {
  /** Of the post that is corrected. */
  id?: Amount;
  post?: CommunityFeed;
  topics: readonly CommunityTopic[];
  onLeave: () => void;
  onSent: () => void;
}

/**
 * A tile with a gap on either side takes 204 + 2 × 12 = 228 units, so a row of three takes 684.
 * The 24 taken off the screen width further down are the two gaps by which `styles.media` pads its
 * sides.
 */
const tile = px2dp._px2dp(204);
const gap = px2dp._px2dp(12);

export function PostForm({ id, post, topics, place, setPlace, locate, onLeave, onSent }: PostFormProps) {
  // The initialiser runs on the first render only: new `topics` or `post` props would not reach a
  // draft that is being written. A corrected post starts with `isAgreed` false as well, so the
  // consent is given anew for each form.
  const [draft, setDraft] = useState(() => draftOf(topics, post));
  // One state for both sheets, so that at most one of them is visible.
  const [sheet, setSheet] = useState<'topics' | 'areas'>();
  const uploader = useRef<MediaUploaderRef>(null);
  // A ref is enough, as nothing drawn depends on it; `publish` reads it at the moment of the
  // press.
  const question = useRef<OverlayHandle>(undefined);
  const answer = useAnswer();
  // Uploads end while other fields are changed.
  const change = (fields: Partial<PostDraft>) => setDraft(current => ({ ...current, ...fields }));
  const hideSheet = () => setSheet(undefined);

  // The dialog keeps the `send` of the render in which publishing was pressed. Draft and districts
  // are thus the ones that `faultOf` has just passed, and a later change would not slip into the
  // request unchecked.
  const send = async () => {
    const request = requestOf(draft, place);
    const auditsChanged = () => appEvents.emit('updateCommunityUserAudit');
    // Without an `id` a new post is added, otherwise the existing one is updated. If this rejects,
    // the events and `onSent` below are skipped, so the form stays open with its draft.
    await tellOfChange(id === undefined ? socialService.feedAdd(request) : socialService.feedUpdate({ ...request, id }), auditsChanged);
    const { topic_id } = request;
    // Emitted before `onSent`, which closes the screen. The topic goes along, and after `faultOf`
    // it is the chosen one, not the fallback of `requestOf`.
    appEvents.emit('UpdateVqCommityPage', { topic_id });
    appEvents.emit('RefreshCommunityUserCenter', { topic_id });
    onSent();
  };
  const publish = () => {
    // Without the picture or video that is on its way it would be another post.
    if (question.current?.isOpen || uploader.current?.showProgress()) return;
    // One fault at a time, in the order of `faultOf`: with text but neither topic nor consent, the
    // toast asks for the topic first. Districts that could not be located count as none selected
    // and stop the post too.
    const fault = faultOf(draft, place);
    if (fault) return Toast.show(fault);
    const handle = Dialog.open({
      contentText: '是否确认发布该动态，确认后\n平台将会尽快审核相关信息。',
      contentStyle: styles.centred,
      confirmPress: () => void answer(send),
      // Going back first removes this dialog and then calls `onLeave`, so the question about
      // leaving doesn't open on top of this one.
      onBack() {
        handle.destroy();
        onLeave();
      },
    });
    // Kept for the guard at the top of `publish`: a second press while the dialog is open must not
    // open another.
    question.current = handle;
  };
  // Opens the sheet only when there are districts to choose from, otherwise it locates the user. A
  // successful locate doesn't open the sheet: `setPlace` in the hook fills the row, and the next
  // press opens it.
  const chooseAreas = async () => {
    if (place.areas.length > 0) return setSheet('areas');
    // Undefined means success, but also that an earlier locate is still running, so pressing again
    // meanwhile shows no toast.
    const fault = await locate();
    if (fault) Toast.show(fault);
  };

  const { content, image, video, topic, mobile, isAgreed } = draft;
  // The same selection that `requestOf` sends as ids. With 芙蓉区 and 天心区 selected the row reads
  // 芙蓉区、天心区; with none the joined text is empty and the placeholder stands in.
  const names = place.areas.filter(({ selected }) => selected).map(({ name }) => name);
  return (
    <>
      <FormScroll style={styles.ground}>
        <FormSection style={styles.card}>
          <TextInput
            allowFontScaling={false}
            accessibilityLabel="动态内容"
            value={content}
            onChangeText={text => change({ content: text })}
            maxLength={postLength}
            multiline
            placeholder="请输入文字…"
            placeholderTextColor={colors.content}
            style={styles.content}
          />
          <Text style={styles.count}>{`${content.length}/${postLength}`}</Text>
        </FormSection>
        <View style={styles.media}>
          <MediaUploader
            ref={uploader}
            isEdit
            images={image}
            video={video}
            changeImg={images => change({ image: images })}
            changeVideo={videos => change({ video: videos })}
            hideChoose={video.length > 0}
            childLen={9}
            childRow={3}
            parentWidth={Diment.size.width - px2dp._px2dp(24)}
            childrenWidth={tile}
            childrenHeight={tile}
            marginChildrenTop={gap}
            marginChildrenBottom={gap}
            marginChildrenLeft={gap}
            marginChildrenRight={gap}
          />
          <Text style={styles.note}>可选择发布视频/图片，视频最多1个，图片最多9张</Text>
        </View>
        <FormSection>
          <CheckedTextInput
            type="input"
            title="联系方式"
            hideSign
            hideLine
            value={mobile}
            placeholder="请输入手机号码"
            maxLength={11}
            keyboardType="numeric"
            reg={/^\d*$/}
            toast="只可输入数字"
            onBlur={text => change({ mobile: text })}
          />
          {topics.length > 0 && (
            <Choice title="发布标签" value={topic?.title} placeholder="请选择标签" onPress={() => setSheet('topics')} />
          )}
          <Choice
            title="显示区域"
            value={names.join('、')}
            placeholder={place.areas.length > 0 ? '请选择显示区域' : '请授权定位信息'}
            onPress={() => void chooseAreas()}
          />
        </FormSection>
        <View style={styles.agreement}>
          <Touchable
            accessibilityRole="checkbox"
            accessibilityLabel="已阅读并同意"
            aria-checked={isAgreed}
            onPress={() => change({ isAgreed: !isAgreed })}
            containerStyle={styles.agree}
          >
            <PlainImage source={storedPicture(isAgreed ? 'checked' : 'unchecked')} style={styles.tick} />
            <Text style={styles.agreeText}>已阅读并同意</Text>
          </Touchable>
          <Touchable
            accessibilityRole="link"
            onPress={() => navigationService.goToRoute(QdzPageName.Linker, { title: '发布须知', link: agreementPages.posting.link })}
            containerStyle={styles.agree}
          >
            <Text style={[styles.agreeText, styles.link]}>{agreementPages.posting.label}</Text>
          </Touchable>
        </View>
      </FormScroll>
      <BottomBar text="发布" onPress={publish} />
      <AreaPickerModal
        type="alone"
        title="发布标签"
        visible={sheet === 'topics'}
        setModalVisible={hideSheet}
        data={topics}
        select_id={topic?.id}
        onClick={chosen => change({ topic: chosen })}
      />
      <AreaPickerModal
        type="more"
        title="显示区域"
        visible={sheet === 'areas'}
        setModalVisible={hideSheet}
        data={place.areas}
        onClick={areas => setPlace({ ...place, areas })}
      />
    </>
  );
}

interface ChoiceProps {
  title: string;
  /**
   * Undefined without a topic and empty without a selected district: both lead to the placeholder
   * in its paler style, hence the tests for falsy values.
   */
  value?: string;
  placeholder: string;
  onPress: () => void;
}

/**
 * The value takes the width that title and arrow leave, and a long list of districts is cut to one
 * line instead of making the row grow.
 */
const Choice = ({ title, value, placeholder, onPress }: ChoiceProps) => (
  <Touchable accessibilityRole="button" accessibilityLabel={title} onPress={onPress} containerStyle={styles.choice}>
    <Text style={styles.choiceTitle}>{title}</Text>
    <Text numberOfLines={1} style={[styles.value, !value && styles.hint]}>
      {value || placeholder}
    </Text>
    <PlainImage source={storedPicture('arrow_right')} style={styles.arrow} />
  </Touchable>
);

/**
 * `gap` is converted already and goes in as it is. `textAlignVertical` matters on Android, where a
 * tall multiline input would otherwise centre its text.
 */
const styles = StyleSheet.create({
  ground: { backgroundColor: colors.minebg },
  centred: { textAlign: 'center' },
  card: { paddingVertical: 12 },
  content: { height: 150, padding: 0, fontSize: 15, lineHeight: 22, textAlignVertical: 'top', color: colors.font },
  count: { marginTop: 6, fontSize: 12, textAlign: 'right', color: colors.content },
  media: { marginTop: 10, paddingHorizontal: gap },
  note: { marginHorizontal: gap, fontSize: 12, lineHeight: 18, color: colors.content },
  choice: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.lineTip,
  },
  choiceTitle: { marginRight: 12, fontSize: 14 },
  value: { flex: 1, fontSize: 14, textAlign: 'right' },
  hint: { color: colors.content },
  arrow: { width: 16, height: 16, marginLeft: 4 },
  agreement: { paddingHorizontal: 12, paddingVertical: 8, flexDirection: 'row', alignItems: 'center' },
  agree: { paddingVertical: 10, flexDirection: 'row', alignItems: 'center' },
  tick: { width: 18, height: 18, marginRight: 6 },
  agreeText: { fontSize: 13 },
  link: { color: colors.theme },
});
