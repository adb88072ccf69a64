/*
 * Covers the screen with a spinner and a line of text for as long as isShow is set. It uses the
 * layer "busy" and passes no backdrop handler, so onClose, tied to the back key, is the one way
 * out it offers. The owner ends the wait by clearing isShow.
 */
import { ActivityIndicator, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { Text } from '~/theme/Text';

export interface EasyLoadingProps {
  isShow?: boolean;
  content?: string;
  /** Of the spinner. */
  color?: string;
  textStyle?: StyleProp<TextStyle>;
  loadingStyle?: StyleProp<ViewStyle>;
  /** The back key. */
  onClose?: () => void;
}

/** Says what the screen waits for, and blocks it meanwhile. */
export function EasyLoading({ isShow, content = '加载中...', color = '#FFF', textStyle, loadingStyle, onClose }: EasyLoadingProps) {
  // The text doubles as the progress bar's label, so a custom content is also what a screen reader
  // announces.
  return (
    <ModalLayer visible={isShow} layer="busy" dim="rgba(178,178,178,0.8)" onBack={onClose}>
      <View style={[styles.box, loadingStyle]} role="progressbar" aria-label={content}>
        <ActivityIndicator size="large" color={color} />
        <Text style={[styles.text, textStyle]}>{content}</Text>
      </View>
    </ModalLayer>
  );
}

/**
 * The height is fixed but the width is a minimum, so a longer text widens the box.
 */
const styles = StyleSheet.create({
  box: {
    minWidth: 100,
    height: 100,
    paddingHorizontal: 8,
    borderRadius: 10,
    backgroundColor: '#000',
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { marginTop: 10, color: '#fff', fontSize: 14 },
});
