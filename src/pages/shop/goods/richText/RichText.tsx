/*
 * Puts a rich text editor into a scrolling page with a toolbar below it, and hands the edited html
 * back through the route's callback. The editor grows with its text and doesn't scroll by itself,
 * so this screen collects the scroll position, the visible height and the caret in a ref and
 * scrolls when the typed line would be hidden. Saving and adding a picture go through the same
 * lock.
 */
import { useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { ShopHeader } from '~/component/views/HeaderBar';
import { KeyboardRoom } from '~/component/views/KeyboardRoom';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { Loading } from '~/feedback/Loading';
import { Toast } from '~/feedback/Toast';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { imagePicker } from '~/host/imagePicker';
import { reqRead } from '~/native/permissions';
import { shopGoodsService } from '~/services/shopGoodsService';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import type { GoodsRouteParams } from '../routes';
import { RichEditor, type RichEditorHandle } from './RichEditor';
import { RichToolbar } from './RichToolbar';

const editorStyle = {
  backgroundColor: '#fff',
  color: '#000033',
  placeholderColor: '#a9a9a9',
  contentCSSText: 'font-size: 16px; min-height: max(200px, 100%);',
};

/** Below the line that is being typed. */
const lineRoom = 10;

/** Edits one of the formatted texts of goods. */
export default function RichText({ route }: ScreenProps<GoodsRouteParams, 'RichText'>) {
  const { title, initHTML, type, editHtml } = route.params;
  const screen = useScreen();
  const editor = useRef<RichEditorHandle>(null);
  const page = useRef<ScrollView>(null);
  // A ref, since scrolling changes it constantly and nothing drawn depends on it. `isFollowed` is
  // true from a caret report until the user drags the page.
  const view = useRef({ top: 0, height: 0, caret: 0, isFollowed: false });
  /** The text is as high as its content: the page around it has to follow the caret. */
  const showCaret = () => {
    const { top, height, caret, isFollowed } = view.current;
    // The offset at which the line's lower edge just fits. A caret at 620 in a height of 500 gives
    // 620 + 10 - 500 = 130: from an offset of 100 the page scrolls to 130, from 200 it stays, as
    // the line's end is already above the lower edge.
    const y = caret + lineRoom - height;
    if (isFollowed && height > 0 && y > top) page.current?.scrollTo({ y, animated: false });
  };
  // Of saving and uploads: a text is not saved without a picture that is still on its way.
  const runOnce = useAsyncLock();

  const upload = async () => {
    // Only the first photo is used; with none chosen it ends before the loading sign appears.
    const [photo] = await imagePicker.photos('album');
    if (!photo) return;
    Loading.show();
    try {
      // The handle is read before the wait for the upload. It still works afterwards, because its
      // calls look up the frame at the time they are made.
      editor.current?.insertImage(await shopGoodsService.uploadImage(photo));
    } finally {
      Loading.hide();
    }
  };
  const addImage = () => reqRead(() => void runOnce(() => upload().catch(error => screen.isOnTop() && Toast.errorHandle(error))));
  const save = () =>
    runOnce(async () => {
      // When the page doesn't answer, this rejects and the lines below are skipped: the screen
      // stays open with the text in it.
      const html = await editor.current?.getContentHtml();
      // Undefined means that there was no editor to ask. An empty text is passed on like any
      // other, so a text can be cleared.
      if (html === undefined || !screen.isOnTop()) return;
      editHtml?.(html, type);
      screen.close();
    });
  return (
    <SafeAreaView contentBg={colors.elbg}>
      <ShopHeader
        title={title}
        containerStyle={styles.white}
        rightComponent={
          <Touchable accessibilityRole="button" onPress={() => void save()} containerStyle={styles.save}>
            <Text style={styles.saveText}>保存</Text>
          </Touchable>
        }
      />
      <KeyboardRoom>
        <ScrollView
          ref={page}
          keyboardDismissMode="none"
          keyboardShouldPersistTaps="always"
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => {
            view.current.top = nativeEvent.contentOffset.y;
          }}
          onLayout={({ nativeEvent }) => {
            // The visible height may shrink while typing, which could cover the line, so the caret
            // is checked again.
            view.current.height = nativeEvent.layout.height;
            showCaret();
          }}
          onContentSizeChange={showCaret}
          onScrollBeginDrag={() => {
            view.current.isFollowed = false;
          }}
          style={styles.page}
        >
          <RichEditor
            ref={editor}
            initialFocus
            editorStyle={editorStyle}
            placeholder="请输入内容..."
            initialContentHTML={initHTML}
            onCaret={caret => {
              // The page may report the caret before the editor has its new height; the check runs
              // again once the content size changes.
              Object.assign(view.current, { caret, isFollowed: true });
              showCaret();
            }}
            style={styles.editor}
          />
        </ScrollView>
        <RichToolbar
          editor={editor}
          iconTint="#000033"
          selectedIconTint="#2095F2"
          disabledIconTint="#8b8b8b"
          iconSize={40}
          onPressAddImage={addImage}
        />
      </KeyboardRoom>
    </SafeAreaView>
  );
}

/**
 * `editor` sets a lower bound for the height that the page reports: 120 is still drawn as 300.
 */
const styles = StyleSheet.create({
  white: { backgroundColor: colors.elbg },
  save: { paddingVertical: 10, paddingLeft: 16 },
  saveText: { fontSize: 15, color: colors.theme },
  page: { flex: 1 },
  editor: { minHeight: 300 },
});
