/*
 * Draws a task's title and content in a sheet at the bottom of the screen. It keeps no state: the
 * owner passes the task and the visibility, and the close button, the back action and a press on
 * the backdrop all lead to the same `closePress`. The title stays in place while the content below
 * it scrolls.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { noop } from '~/config/constants';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { demandPictures } from '../storedPictures';
import type { SquareTask } from './taskItemService';

interface ContentProps {
  isVisible?: boolean;
  /**
   * Only tells the owner; the sheet stays until `isVisible` turns false.
   */
  closePress?: () => void;
  /**
   * Partial, so that the owner can draw the closed sheet before a task has been picked.
   */
  itemInfo?: Partial<Pick<SquareTask, 'title' | 'content'>>;
}

/** All that a task asks for. */
export const DemandTaskContentModal = ({ isVisible = false, closePress = noop, itemInfo = {} }: ContentProps) => (
  <ModalLayer visible={isVisible} align="bottom" dim="rgba(0,0,0,0.3)" onBack={closePress} onBackdrop={closePress}>
    <View style={styles.sheet}>
      <Touchable accessibilityRole="button" accessibilityLabel="关闭" onPress={closePress} containerStyle={styles.close}>
        <Image source={demandPictures.close} style={styles.icon} />
      </Touchable>
      <Text style={styles.title}>{itemInfo.title}</Text>
      <ScrollView style={styles.body}>
        <Text style={styles.heading}>任务内容</Text>
        <Text selectable style={styles.text}>
          {itemInfo.content}
        </Text>
      </ScrollView>
    </View>
  </ModalLayer>
);

/**
 * `flexShrink` on the body lets long content scroll within the sheet's maximum height. The close
 * button lies over the title's row and reaches 6 + 10 + 16 + 10 = 42 from the right edge; the
 * title's text ends at 16 + 30 = 46, just clear of it.
 */
const styles = StyleSheet.create(
  px2dp(
    {
      sheet: {
        minHeight: px2dp._px2dp(377, 375),
        maxHeight: px2dp._px2dp(500, 375),
        paddingTop: 20,
        paddingHorizontal: 16,
        borderTopLeftRadius: 16,
        borderTopRightRadius: 16,
        backgroundColor: colors.elbg,
      },
      close: { position: 'absolute', top: 6, right: 6, zIndex: 1, padding: 10 },
      icon: { width: 16, height: 16 },
      title: { paddingRight: 30, fontSize: 17, lineHeight: 25, fontWeight: 'bold' },
      body: { flexShrink: 1, marginVertical: 14 },
      heading: { fontSize: 14, fontWeight: 'bold' },
      text: { marginTop: 8, fontSize: 14, lineHeight: 23, color: colors.textColor66 },
    },
    { uiWidthPx: 375 },
  ),
);
