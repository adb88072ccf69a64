/*
 * Holds the text being typed and passes it on only when a search is started, so the owner doesn't
 * hear of single letters. Clearing is told at once through onKeywordChange, and going back runs
 * the owner's callback before the screen closes.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { SearchHeader } from '~/component/search/SearchHeader';
import { noop } from '~/config/constants';
import { useScreen } from '~/core/useScreen';

interface OtoSearchBarProps {
  keyword?: string;
  onSearchPress: (text: string) => void;
  /** The text was cleared, which searches for nothing yet. */
  onKeywordChange?: (text: string) => void;
  /** Before the way back. */
  callback?: () => void;
}

/** The head of the searches for local shops. */
export function OtoSearchBar({ keyword = '', onSearchPress, onKeywordChange = noop, callback = noop }: OtoSearchBarProps) {
  const screen = useScreen();
  const [text, setText] = useState(keyword);
  const [given, setGiven] = useState(keyword);
  // A keyword changed from outside replaces the typed text. Setting state while rendering makes
  // React render again before anything is shown, and given, now equal to keyword, ends the
  // repetition and leaves later typing alone.
  if (keyword !== given) {
    setGiven(keyword);
    setText(keyword);
  }
  return (
    <SearchHeader
      value={text}
      onChange={setText}
      onClear={() => {
        setText('');
        onKeywordChange('');
      }}
      onSearch={() => {
        Keyboard.dismiss();
        onSearchPress(text);
      }}
      onBack={() => {
        callback();
        screen.close();
      }}
      placeholder="输入商家名称"
    />
  );
}
