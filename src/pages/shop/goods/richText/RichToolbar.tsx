/*
 * Draws a row of format buttons for an editor and turns presses into actions sent to it. Which
 * buttons are lit doesn't follow from the presses: the editor reports the formats at the caret to
 * a listener that is registered on mounting. Two buttons differ from the rest, as adding a picture
 * is left to the owner and the font size first opens a row of sizes.
 */
import { type ComponentProps, type RefObject, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { colors } from '~/theme/colors';
import { ControlIcon } from '~/theme/icons/ControlIcon';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import type { RichEditorHandle } from './RichEditor';
import { actions } from './richEditorMessages';

/**
 * The keys serve three ends: they are sent to the editor as action types, compared with the
 * formats it reports, and give the default order of the buttons.
 */
const tools = {
  [actions.insertImage]: { icon: 'format-image', label: '插入图片' },
  [actions.setBold]: { icon: 'format-bold', label: '加粗' },
  [actions.setItalic]: { icon: 'format-italic', label: '斜体' },
  [actions.fontSize]: { icon: 'format-size', label: '字号' },
  [actions.setStrikethrough]: { icon: 'format-strikethrough', label: '删除线' },
  [actions.setUnderline]: { icon: 'format-underline', label: '下划线' },
  [actions.insertBulletsList]: { icon: 'format-bullets', label: '项目列表' },
  [actions.insertOrderedList]: { icon: 'format-numbers', label: '编号列表' },
  [actions.setUndo]: { icon: 'undo', label: '撤销' },
} as const satisfies Record<string, { icon: ComponentProps<typeof ControlIcon>['name']; label: string }>;

type Tool = keyof typeof tools;

/**
 * `Object.keys` is typed as plain strings, hence the cast.
 */
export const defaultActions = Object.keys(tools) as Tool[];

interface RichToolbarProps {
  editor: RefObject<RichEditorHandle | null>;
  actions?: readonly Tool[];
  disabled?: boolean;
  iconTint?: string;
  selectedIconTint?: string;
  disabledIconTint?: string;
  /** Of a button and its icon. */
  iconSize?: number;
  onPressAddImage?: () => void;
  fontSizeArr?: readonly number[];
}

/** The formats that an editor offers, and above them the sizes while the user chooses one. */
export function RichToolbar({
  editor,
  actions: shown = defaultActions,
  disabled = false,
  iconTint = '#666',
  selectedIconTint = '#E64448',
  disabledIconTint,
  iconSize = 50,
  onPressAddImage,
  fontSizeArr = [1, 2, 3, 4, 5, 6, 7],
}: RichToolbarProps) {
  // Replaced as a whole by each report, so a format that is missing from the latest one goes dark.
  const [active, setActive] = useState<readonly string[]>([]);
  // The button pressed last, whether or not its format is on. It matters only for the row of
  // sizes, which stays open until another button is pressed.
  const [tool, setTool] = useState<Tool>();
  // The size last chosen here, not the one at the caret. Zero matches none of the default sizes,
  // so at first none is marked.
  const [size, setSize] = useState(0);
  useEffect(() => {
    // React fills refs before it runs effects, so an editor mounted together with the toolbar is
    // found here, even if it is drawn in another branch.
    if (!editor.current) throw new Error('Toolbar has no editor!');
    // Returns the function that removes the listener, which React calls on unmounting or when
    // another ref object is passed.
    return editor.current.registerToolbar(setActive);
  }, [editor]);

  const press = (next: Tool) => {
    setTool(next);
    if (next === actions.insertImage) onPressAddImage?.();
    else if (next !== actions.fontSize) editor.current?._sendAction(next, 'result'); // sizes have a row of their own
  };
  const chooseSize = (next: number) => {
    setSize(next);
    // The size travels as data: choosing 3 sends the font size action with 3, while the other
    // formats are sent without data.
    editor.current?._sendAction(actions.fontSize, 'result', next);
  };
  // Disabled comes before active, so a lit button loses its selected tint as well.
  const tint = (isActive: boolean) => (disabled ? disabledIconTint : isActive ? selectedIconTint : iconTint);
  return (
    <View style={styles.bar}>
      {tool === actions.fontSize && (
        <ScrollView
          horizontal
          keyboardShouldPersistTaps="always"
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.sizes}
        >
          <Text style={styles.label}>字号</Text>
          {fontSizeArr.map(entry => (
            <Touchable
              key={entry}
              accessibilityRole="button"
              accessibilityLabel={`字号${entry}`}
              disabled={disabled}
              onPress={() => chooseSize(entry)}
              containerStyle={styles.size}
            >
              <Text style={[styles.number, { color: entry === size ? selectedIconTint : iconTint }]}>{entry}</Text>
            </Touchable>
          ))}
        </ScrollView>
      )}
      <ScrollView horizontal keyboardShouldPersistTaps="always" showsHorizontalScrollIndicator={false} style={styles.tools}>
        {shown.map(entry => (
          <Touchable
            key={entry}
            accessibilityRole="button"
            accessibilityLabel={tools[entry].label}
            aria-selected={active.includes(entry)}
            disabled={disabled}
            onPress={() => press(entry)}
            containerStyle={[styles.tool, { width: iconSize }]}
          >
            <ControlIcon name={tools[entry].icon} size={iconSize * 0.6} color={tint(active.includes(entry))} />
          </Touchable>
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * Only a button's width follows `iconSize`, its height stays 50: a size of 40 gives a button 40
 * wide with an icon of 24. `tools` has `flexGrow: 0` because a ScrollView otherwise grows into
 * free space.
 */
const styles = StyleSheet.create({
  bar: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.lineTip, backgroundColor: '#fff' },
  sizes: { minWidth: '100%', alignItems: 'center', paddingHorizontal: 12 },
  label: { marginRight: 8, fontSize: 14, color: colors.content },
  size: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  number: { fontSize: 16 },
  tools: { flexGrow: 0, height: 50 },
  tool: { height: 50, alignItems: 'center', justifyContent: 'center' },
});
