/*
 * Offers the platform's services in a bottom sheet and hands the chosen one to the caller. The
 * list is fetched when the component mounts, not when the sheet opens, and is kept for later
 * openings. A tap only marks a row; confirm and close follow when the bar's button is pressed.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { failureTeller } from '~/feedback/failureTeller';
import { LoadingView } from '~/feedback/LoadingView';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { Toast } from '~/feedback/Toast';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { SheetBar } from './SheetBar';
import { type ServiceChoice, shopCategoryService } from './shopCategoryService';

interface ServiceCategoryPickerProps {
  show: boolean;
  /** Chosen at first. */
  categoryName?: string;
  confirm: (choice: ServiceChoice) => void;
  close: () => void;
}

/** The platform's services that the shop can apply for. */
export function ServiceCategoryPicker({ show, categoryName = '', confirm, close }: ServiceCategoryPickerProps) {
  // Undefined only before the first request. One value holds the loading state, the failure and
  // the answer, so no two of them can be true at once.
  const [choices, setChoices] = useState<ServiceChoice[] | 'loading' | 'failed'>();
  const [selected, setSelected] = useState<ServiceChoice>();
  const list = Array.isArray(choices) ? choices : [];

  const load = () => {
    setChoices('loading');
    const tell = failureTeller();
    shopCategoryService.getCategoryShowList().then(
      answer => {
        setChoices(answer);
        // A name that isn't in the list leaves nothing selected, and the confirm button then asks
        // for a choice.
        setSelected(answer.find(({ name }) => name === categoryName));
      },
      error => {
        setChoices('failed');
        tell(error);
      },
    );
  };
  // A list that was refused is asked again when the merchant needs it.
  // biome-ignore lint/correctness/useExhaustiveDependencies: at the start and at each opening
  useEffect(() => {
    // The first run loads in any case. Later runs reload only when the sheet opens after a
    // failure; an answer or a request still under way is left alone, even when the answer was
    // empty.
    if (!choices || (show && choices === 'failed')) load();
  }, [show]);

  const press = () => {
    // An empty list, also one that is still loading or has failed, gets its own message, since
    // there is nothing to choose.
    if (!selected) return Toast.show(list.length === 0 ? '暂无服务类目' : '请选择服务类目');
    confirm(selected);
    close();
  };
  return (
    <ModalLayer visible={show} dim="rgba(0,0,0,0.3)" align="bottom" onBackdrop={close} onBack={close}>
      <View style={styles.sheet}>
        <SheetBar confirmText="确定" onCancel={close} onConfirm={press} />
        {choices === 'loading' && <LoadingView.Default />}
        <ScrollView>
          {list.map(choice => {
            const isSelected = choice.id === selected?.id;
            return (
              <Touchable
                key={choice.id}
                accessibilityRole="radio"
                aria-checked={isSelected}
                onPress={() => setSelected(choice)}
                containerStyle={[styles.row, isSelected && styles.selected]}
              >
                <Text numberOfLines={1} style={isSelected && styles.selectedText}>
                  {choice.name}
                </Text>
              </Touchable>
            );
          })}
        </ScrollView>
      </View>
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  sheet: { height: 320, backgroundColor: colors.elbg },
  row: { height: 46, marginHorizontal: 15, alignItems: 'center', justifyContent: 'center' },
  selected: { borderTopWidth: 1, borderBottomWidth: 1, borderColor: colors.lineTip },
  selectedText: { fontWeight: 'bold', color: colors.theme },
});
