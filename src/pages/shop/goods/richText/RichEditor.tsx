/*
 * Runs an editor inside an HTML page and talks with it in JSON text, since strings are all that
 * the frame carries. Once the page has loaded, it is given its content and settings and then
 * becomes visible. After that the handle's methods post actions to it, while its messages come
 * back through one receiver, which sets the height, tells the listeners or answers a waiting
 * request.
 */
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Diment } from '~/host/metrics';
import { createHTML, type EditorStyle } from './createHTML';
import { EditorFrame, type EditorFrameHandle } from './EditorFrame';
import { actions, type EditorAction, messages } from './richEditorMessages';

/** Gets the formats at the caret. */
type SelectionListener = (active: string[]) => void;

export interface RichEditorHandle {
  setContentHTML: (html: string) => void;
  setPlaceholder: (text: string) => void;
  setDisable: (isDisabled: boolean) => void;
  blurContentEditor: () => void;
  focusContentEditor: () => void;
  insertImage: (address: string) => void;
  /** Returns what ends it. */
  registerToolbar: (listener: SelectionListener) => () => void;
  /** Rejects when the page doesn't answer. A new call takes the place of one under way, which then gets no answer. */
  getContentHtml: () => Promise<string>;
  _sendAction: (type: EditorAction, name?: string, data?: unknown) => void;
}

interface RichEditorProps {
  editorStyle?: EditorStyle;
  initialContentHTML?: string;
  placeholder?: string;
  initialFocus?: boolean;
  disabled?: boolean;
  editorInitializedCallback?: () => void;
  onChange?: (html: string) => void;
  onHeightChange?: (height: number) => void;
  /** Where the line that is being typed ends. */
  onCaret?: (bottom: number) => void;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<RichEditorHandle>;
}

/**
 * In milliseconds.
 */
const answerTime = 5000;

interface HtmlRequest {
  resolve: (html: string) => void;
  timer: ReturnType<typeof setTimeout>;
}

/** A text with formats and pictures, as high as its content. */
export function RichEditor({
  editorStyle,
  initialContentHTML = '',
  placeholder = '',
  initialFocus = false,
  disabled = false,
  editorInitializedCallback,
  onChange,
  onHeightChange,
  onCaret,
  style,
  ref,
}: RichEditorProps) {
  // Built once, so a later `editorStyle` has no effect: different html would load the page anew
  // and lose what was typed.
  const [html] = useState(() => createHTML(editorStyle));
  // Zero until the page reports one; 70% of `Diment.size.height` is used meanwhile, so 560 for
  // 800.
  const [height, setHeight] = useState(0);
  const [isStarted, setStarted] = useState(false);
  const frame = useRef<EditorFrameHandle>(null);
  const [listeners] = useState(() => new Set<SelectionListener>());
  const request = useRef<HtmlRequest>(undefined);
  // A request still waiting at unmount is left without an answer, but its timer no longer fires.
  useEffect(() => () => clearTimeout(request.current?.timer), []);

  const _sendAction: RichEditorHandle['_sendAction'] = (type, name, data) => frame.current?.post(JSON.stringify({ type, name, data }));
  const sendContent = (name: string, data?: unknown) => _sendAction(actions.content, name, data);
  const focusContentEditor = () => {
    frame.current?.focus();
    sendContent('focus');
  };
  useImperativeHandle(ref, () => ({
    _sendAction,
    focusContentEditor,
    setContentHTML: text => sendContent('setHtml', text),
    setPlaceholder: text => sendContent('setPlaceholder', text),
    setDisable: isDisabled => sendContent('setDisable', isDisabled),
    blurContentEditor: () => sendContent('blur'),
    insertImage: address => _sendAction(actions.insertImage, 'result', address),
    registerToolbar(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    getContentHtml: () =>
      new Promise((resolve, reject) => {
        // An answer carries nothing that tells which call it belongs to, so only one can wait.
        // Without this the older timer would still reject its promise.
        clearTimeout(request.current?.timer);
        // Rejects with a plain string, not an Error. An answer after that changes nothing, as the
        // promise is already settled.
        request.current = { resolve, timer: setTimeout(() => reject('timeout'), answerTime) };
        sendContent('postHtml');
      }),
  }));

  // The only place where the initial content, placeholder and disabled state are sent. Later
  // changes of these props don't reach the page; the handle's setters do that.
  const start = () => {
    sendContent('setHtml', initialContentHTML);
    sendContent('setPlaceholder', placeholder);
    sendContent('setDisable', disabled);
    editorInitializedCallback?.();
    if (initialFocus && !disabled) focusContentEditor();
    _sendAction(actions.init);
    setStarted(true);
  };

  const receive = (text: string) => {
    const { type, data } = parse(text);
    if (type === messages.CONTENT_HTML_RESPONSE) {
      clearTimeout(request.current?.timer);
      request.current?.resolve(String(data ?? ''));
      request.current = undefined;
    } else if (type === messages.SELECTION_CHANGE && Array.isArray(data)) {
      for (const listener of listeners) listener(data.map(String));
    } else if (type === messages.CONTENT_CHANGE) {
      onChange?.(String(data ?? ''));
    } else if (type === messages.CARET) {
      onCaret?.(Number(data));
    } else if (type === messages.OFFSET_HEIGHT && Number(data) > 0) {
      // Only heights above zero get here, so an empty or unreadable report keeps the last one.
      setHeight(Number(data));
      onHeightChange?.(Number(data));
    }
  };
  return (
    <View style={[style, { height: height || Diment.size.height * 0.7 }, !isStarted && styles.hidden]}>
      <EditorFrame ref={frame} html={html} onLoad={start} onMessage={receive} />
    </View>
  );
}

/**
 * Text that isn't JSON, and a JSON `null`, which couldn't be destructured, both become an empty
 * object, so the receiver ignores them.
 */
function parse(text: string): { type?: unknown; data?: unknown } {
  try {
    return JSON.parse(text) ?? {};
  } catch {
    return {};
  }
}

const styles = StyleSheet.create({ hidden: { opacity: 0 } });
