/*
 * Stands in for the camera in a browser: a code's text is typed and sent with the button or the
 * Enter key, or comes as a host control event. Both ways end in the caller's `onCode`. The scan
 * area isn't used here, so no code is left out because of it.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import { hostControl } from '../control';
import type { CodeScannerProps } from './types';

/** A dark picture with a field for what the code says: few browsers can read codes. Tests emit "codeScanner.code". */
export function CodeScanner({ onCode, children, style }: CodeScannerProps) {
  const [text, setText] = useState('');
  // A new `onCode` function ends the old subscription and starts another, so an emitted code
  // reaches only the current one.
  useEffect(() => hostControl.on<string>('codeScanner.code', onCode), [onCode]);
  // An empty field reports nothing. The text stays in the field, so a second press reports the
  // same code again.
  const scan = () => text !== '' && onCode(text);
  return (
    <View style={[styles.camera, style]}>
      {children}
      <View style={styles.code}>
        <TextInput
          aria-label="条码内容"
          value={text}
          onChangeText={setText}
          onSubmitEditing={scan}
          placeholder="浏览器中请输入条码内容"
          placeholderTextColor="#959595"
          style={styles.input}
        />
        <Pressable role="button" aria-label="扫描" onPress={scan} style={styles.scan}>
          <Text style={styles.label}>扫描</Text>
        </Pressable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  camera: { backgroundColor: '#4B4E54' },
  code: { position: 'absolute', left: 20, right: 20, bottom: 30, flexDirection: 'row' },
  input: { flex: 1, minWidth: 0, height: 40, paddingHorizontal: 12, fontSize: 14, color: '#373737', backgroundColor: '#fff' },
  scan: { paddingHorizontal: 16, justifyContent: 'center', backgroundColor: '#EF5837' },
  label: { color: '#fff' },
});
