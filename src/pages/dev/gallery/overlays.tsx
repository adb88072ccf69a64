/*
 * Collects dialogs, toasts, loading layers and modals behind rows that trigger them. Overlays that
 * open through a function call sit in one table and run directly on a press. Those drawn as
 * components sit in a second table of draw functions, and a single title held in state decides
 * which of them is visible. Two more are opened through refs, and the loading animations and the
 * video are drawn in place.
 */
import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { Dialog } from '~/component/dialog';
import { type ActionSheetRef, KitActionSheetModal, ModalSheet } from '~/component/modals/ActionSheet';
import { AlertModel } from '~/component/modals/AlertModel';
import { ConfirmDialog } from '~/component/modals/ConfirmDialog';
import { CouponResultDialog } from '~/component/modals/CouponResultDialog';
import { EasyLoading } from '~/component/modals/EasyLoading';
import { KitGradientConfirmDialog } from '~/component/modals/KitGradientConfirmDialog';
import { Modal } from '~/component/modals/Modal';
import { OkModal, type OkModalRef } from '~/component/modals/OkModal';
import { ThemedPromptModal } from '~/component/modals/ThemedPromptModal';
import { Video } from '~/component/modals/Video';
import { openMedia, openPictures } from '~/component/pictures/openPictures';
import { ListItem } from '~/component/rows/ListItem';
import { settings } from '~/config/settings';
import { Loading } from '~/feedback/Loading';
import { LoadingView } from '~/feedback/LoadingView';
import { loadingAnimations } from '~/feedback/loadingAnimations';
import { systemAlert } from '~/feedback/overlay/systemAlert';
import { Toast } from '~/feedback/Toast';
import { Text } from '~/theme/Text';

/**
 * Thirty repeats of one sentence give the dialog far more text than its usual line or two.
 */
const longText = '订单提交后不能修改，请核对收货地址、商品规格与数量。'.repeat(30);
/**
 * The const assertion keeps 'center' a literal; widened to string it would no longer fit a text
 * style.
 */
const centred = { contentStyle: { textAlign: 'center' } } as const;

/**
 * Completes a bare name into an address under the storage root, so 'banner/1' ends in
 * /banner/1.svg. It reads one argument only, which lets map pass it directly.
 */
const stored = (name: string) => `${settings.storageUrl}/${name}.svg`;
const pictures = ['goods/shirt-1', 'banner/1', 'share/schoolPoster', 'poster/1'].map(stored);

/**
 * Outer keys become group headings and inner keys become row titles, drawn in the order written.
 * Inner titles are also React keys, so they must differ within a group, which object keys
 * guarantee.
 */
const calls: Record<string, Record<string, () => void>> = {
  提示: {
    普通提示: () => Toast.show('网络不佳，请稍后再试'),
    '长提示（底部）': () => Toast.show('您的操作过于频繁，请稍候重试，或者联系平台客服为您处理', { position: 2, duration: 4000 }),
    登录成功: () => Toast.successShow(),
    收货成功: () => Toast.ShowSH(),
    全屏加载: () => {
      Loading.show();
      // Nothing else takes the loading layer down, so the timer does it after 2.5 seconds. The
      // function is passed without its object and so must not rely on this.
      setTimeout(Loading.hide, 2500);
    },
  },
  对话框: {
    两个按钮: () => Dialog.confirm({ title: '温馨提示', contentText: '确定要删除该地址吗？', isConfirmFull: true }),
    一个按钮: () => Dialog.alert({ contentText: '您的提现申请已提交，请耐心等待', ...centred }),
    长文本: () => Dialog.confirm({ title: '用户协议', contentText: longText }),
    说明: () => Dialog.open({ isTip: true, title: '规则说明', contentText: '每日签到可得5禾珠' }),
    进度: () => {
      const dialog = Dialog.progress({ fill: 37.54 });
      // Destroys through the handle that progress returned, so the timer ends this dialog and not
      // another opened in the meantime.
      setTimeout(dialog.destroy, 2500);
    },
    确认框: () => ConfirmDialog.open({ title: '确定取消订单吗？' }),
    系统提示: () => systemAlert('提示', '您的设备不支持该功能，请手动拨打 400-000-0000'),
  },
  大图: {
    图片: () => openPictures(pictures, 1),
    '带页码，长按保存': () => openPictures([...pictures, `${settings.storageUrl}/missing.jpg`], 0, { counter: true, canSave: true }),
    // The film is put first because index 0 is the falsy one: it becomes 'video' and the pictures
    // at 1 to 4 become 'img'.
    视频与图片: () =>
      openMedia([`${settings.storageUrl}/film.webm`, ...pictures].map((url, index) => ({ type: index ? 'img' : 'video', url }))),
  },
};

type Hide = () => void;
/**
 * Each function is called on every render, with visible false for the closed ones, so the modals
 * stay mounted and can react to the change of that flag. A new entry needs only a title and a
 * function; it must call hide on whatever way out it offers, or the title stays set.
 */
const modals: Record<string, (visible: boolean, hide: Hide) => ReactNode> = {
  Modal: (visible, hide) => (
    <Modal
      visible={visible}
      setModalVisible={hide}
      title="温馨提示"
      content="确定清空购物车吗？"
      onConfirm={yes => Toast.show(yes ? '已确定' : '已取消')}
    />
  ),
  '内容为输入框的 Modal': (visible, hide) => <InputModal visible={visible} hide={hide} />,
  // Choosing an option also just hides the sheet; whatever argument the callback receives is
  // ignored.
  ModalSheet: (visible, hide) => (
    <ModalSheet
      visible={visible}
      setModalVisible={hide}
      title="选取图片"
      options={['拍照', '从相册中选择']}
      cancelOption
      selectOption={hide}
    />
  ),
  ThemedPromptModal: (visible, hide) => (
    <ThemedPromptModal
      visible={visible}
      setModalVisible={hide}
      title="您正在填写入驻信息，确认退出？"
      content="退出后您可以在“商家入驻”入口继续填写"
      canceltxt="退出"
      confirmtxt="我再想想"
    />
  ),
  // Backdrop, cancel and confirm are separate callbacks here, so hide has to be given three times
  // for each way out to close it.
  KitGradientConfirmDialog: (visible, hide) => (
    <KitGradientConfirmDialog
      isVisible={visible}
      title="确认要离开？"
      content="您的订单还未完成支付，请尽快完成支付。"
      confimText="继续支付"
      cancelText="确认离开"
      onBackdropPress={hide}
      onCancelButtonPress={hide}
      onConfirmButtonPress={hide}
    />
  ),
  AlertModel: (visible, hide) => (
    <AlertModel
      isVisible={visible}
      title="提示"
      content="是否确认提交提现申请？"
      onBackdropPress={hide}
      onCancelButtonPress={hide}
      onConfirmButtonPress={hide}
    />
  ),
  '优惠券：领取成功': (visible, hide) => <CouponResultDialog show={visible} type={0} value={3} modalHide={hide} />,
  '优惠券：等级不足': (visible, hide) => <CouponResultDialog show={visible} type={3} value="黄金会员" modalHide={hide} goUpdate={hide} />,
  '上传中（点返回键关闭）': (visible, hide) => <EasyLoading isShow={visible} content="图片上传中..." onClose={hide} />,
};

/**
 * A component of its own because it needs state: a hook called inside a draw function would belong
 * to the gallery itself. It stays mounted while hidden, so typed text is still there at the next
 * opening.
 */
function InputModal({ visible, hide }: { visible: boolean; hide: Hide }) {
  const [text, setText] = useState('');
  return (
    <Modal
      visible={visible}
      setModalVisible={hide}
      title="修改尾款"
      contentView={<TextInput value={text} onChangeText={setText} placeholder="请输入金额" style={styles.input} />}
    />
  );
}

/** Everything that lies above the screens. */
export default function OverlayGallery() {
  // Holds the title of the visible modal, so at most one from the table shows at a time. The empty
  // string matches no title and means none.
  const [open, setOpen] = useState('');
  // This modal and the action sheet below keep their own visibility and are opened by methods on
  // their refs, outside the title state.
  const okModal = useRef<OkModalRef>(null);
  const sheet = useRef<ActionSheetRef>(null);
  const hide = () => setOpen('');
  return (
    <View>
      {Object.entries(calls).map(([group, actions]) => (
        <View key={group}>
          <Text style={styles.group}>{group}</Text>
          {Object.entries(actions).map(([title, run]) => (
            <ListItem key={title} title={title} onPress={run} />
          ))}
        </View>
      ))}
      <Text style={styles.group}>弹层</Text>
      {Object.entries(modals).map(([title, draw]) => (
        <View key={title}>
          <ListItem title={title} onPress={() => setOpen(title)} />
          {draw(open === title, hide)}
        </View>
      ))}
      <ListItem title="OkModal" onPress={() => okModal.current?.show({ title: '确认删除', text: '是否删除该项子任务？' })} />
      <ListItem title="KitActionSheetModal" onPress={() => sheet.current?.showModal()} />
      <OkModal ref={okModal} />
      <KitActionSheetModal
        ref={sheet}
        modalTitle="拨打电话"
        items={['400-000-0000', '028-0000-0000'].map(title => ({ id: title, title }))}
        actionsheetItemClick={() => sheet.current?.cancelModal()}
      />
      <Text style={styles.group}>加载动画</Text>
      <View style={styles.animations}>
        {loadingAnimations.map(Animation => (
          <Animation key={Animation.name} size={64} />
        ))}
      </View>
      <LoadingView text="加载中" />
      <Text style={styles.group}>视频</Text>
      <Video source={null} containerStyle={styles.video} />
    </View>
  );
}

/**
 * The video has no source here, so its fixed height and black background are what give it a
 * visible area.
 */
const styles = StyleSheet.create({
  group: { padding: 12, fontWeight: 'bold' },
  input: { height: 40, marginTop: 12, paddingHorizontal: 10, borderRadius: 6, backgroundColor: '#F4F4F4', outlineWidth: 0 },
  animations: { flexDirection: 'row', justifyContent: 'space-around', padding: 20 },
  video: { height: 200, backgroundColor: '#000' },
});
