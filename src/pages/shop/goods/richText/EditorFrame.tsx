import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { Keyboard, Platform, StyleSheet, TextInput } from 'react-native';
import { WebView } from 'react-native-webview';

export interface EditorFrameHandle {
  post: (message: string) => void;
  /** Gives the page the keyboard. */
  focus: () => void;
}

export interface EditorFrameProps {
  html: string;
  onLoad: () => void;
  onMessage: (message: string) => void;
  ref?: Ref<EditorFrameHandle>;
}

/** A page of the app's own, with its script. Its browser counterpart is a frame without an origin. */
export function EditorFrame({ html, onLoad, onMessage, ref }: EditorFrameProps) {
  const view = useRef<WebView>(null);
  const raiser = useRef<TextInput>(null);
  const hasKeyboard = useRef(false);
  useEffect(() => {
    const when = Platform.OS === 'ios' ? 'Will' : 'Did';
    const follow = [
      Keyboard.addListener(`keyboard${when}Show`, () => {
        hasKeyboard.current = true;
      }),
      Keyboard.addListener(`keyboard${when}Hide`, () => {
        hasKeyboard.current = false;
      }),
    ];
    return () => {
      for (const listener of follow) listener.remove();
    };
  }, []);
  useImperativeHandle(ref, () => ({
    post: message => view.current?.postMessage(message),
    focus() {
      if (Platform.OS !== 'android') return;
      // Android raises the keyboard for its own inputs only; once it is up, the page takes it over.
      if (!hasKeyboard.current) raiser.current?.focus();
      view.current?.requestFocus();
    },
  }));
  return (
    <>
      {Platform.OS === 'android' && <TextInput ref={raiser} importantForAccessibility="no" style={styles.raiser} />}
      <WebView
        ref={view}
        source={{ html }}
        // An address that isn't listed would be handed to other apps.
        originWhitelist={['*']}
        onShouldStartLoadWithRequest={({ url }) => url.startsWith('about:')}
        javaScriptEnabled
        domStorageEnabled={false}
        dataDetectorTypes="none"
        bounces={false}
        scrollEnabled={false}
        textZoom={100}
        keyboardDisplayRequiresUserAction={false}
        hideKeyboardAccessoryView
        onLoadEnd={onLoad}
        onMessage={({ nativeEvent: { data } }) => onMessage(data)}
        style={styles.view}
      />
    </>
  );
}

const styles = StyleSheet.create({
  view: { flex: 1, backgroundColor: 'transparent' },
  raiser: { position: 'absolute', top: -999, left: -999, width: 1, height: 1, zIndex: -999 },
});
