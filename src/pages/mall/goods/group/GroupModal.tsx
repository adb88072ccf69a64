/*
 * Opens a sheet with the open groups of a goods, fetched anew each time it is shown. `show` mounts
 * the card in an overlay and keeps the handle in a variable of the module, through which `hide`
 * takes it down. Backdrop, back button, cross and joining a group all end in that same `hide`.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { LayerFrame } from '~/feedback/overlay/LayerFrame';
import { type OverlayHandle, overlay } from '~/feedback/overlay/overlay';
import { makerGoodsApi } from '~/services/makerGoodsApi';
import type { OpenGroup } from '~/services/makerGoodsTypes';
import { colors } from '~/theme/colors';
import { ToviIcon } from '~/theme/icons/ToviIcon';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { GroupRow } from './GroupInfoItem';

type Id = number | string;

/**
 * Both the page size asked for and the test for the foot, which says 10 in words: change them
 * together. Nine groups show no foot, ten do.
 */
const most = 10;
const words = { missing: '', left: '剩余', waiting: '等待拼单中' };

interface GroupsProps {
  goodsId: Id;
  goGroup: (group: Id) => void;
  hide: () => void;
}

function Groups({ goodsId, goGroup, hide }: GroupsProps) {
  const [groups, setGroups] = useState<readonly OpenGroup[]>([]);
  useEffect(() => {
    // Just the first page is asked. A failure is swallowed on purpose of the empty handler, which
    // leaves the list empty and avoids an unhandled rejection.
    makerGoodsApi.getGroupList({ goods_id: goodsId, page: 1, page_size: most }).then(
      ({ list }) => setGroups(list),
      () => {},
    );
  }, [goodsId]);
  return (
    <View style={styles.card}>
      <Text style={styles.title}>正在拼团</Text>
      <Touchable accessibilityRole="button" accessibilityLabel="关闭" onPress={hide} containerStyle={styles.close}>
        <ToviIcon name="gb" size={16} color={colors.content} />
      </Touchable>
      <ScrollView style={styles.list}>
        {groups.map(group => (
          <GroupRow
            key={`item-${group.id}`}
            params={group}
            words={words}
            onJoin={() => {
              // The sheet goes first, so it no longer covers the page when `goGroup` acts.
              hide();
              goGroup(group.id ?? 0);
            }}
          />
        ))}
        {groups.length === most && <Text style={styles.foot}>仅显示10个可参与的拼单</Text>}
      </ScrollView>
    </View>
  );
}

/**
 * Belongs to the module, not to a component, so it is one for the whole app.
 */
let open: OverlayHandle | undefined;

/** More of a goods' open groups. At most one is open. */
export const GroupModal = {
  show({ show, goodsId, goGroup }: { show: boolean; goodsId: Id; goGroup: (group: Id) => void }) {
    // Taking down the old sheet before the handle is overwritten keeps it from being left without
    // a way to close it. With `show` false this is all that happens.
    GroupModal.hide();
    if (!show) return;
    const { hide } = GroupModal;
    open = overlay.mount(
      <LayerFrame onBackdrop={hide}>
        <Groups goodsId={goodsId} goGroup={goGroup} hide={hide} />
      </LayerFrame>,
      'sheet',
      { onBack: hide, animated: true },
    );
  },

  hide() {
    // Without a sheet this does nothing, so it can be called twice. It uses no `this`, which lets
    // `show` pass it around on its own.
    open?.destroy();
    open = undefined;
  },
};

const styles = StyleSheet.create(
  px2dp({
    card: {
      width: 650,
      minHeight: px2dp._px2dp(500),
      maxHeight: '100%',
      borderRadius: 20,
      alignSelf: 'center',
      backgroundColor: colors.elbg,
    },
    title: { paddingVertical: 30, fontSize: 16, fontWeight: 'bold', textAlign: 'center' },
    close: { position: 'absolute', top: 0, right: 0, padding: 30 },
    list: { flexGrow: 0, flexShrink: 1, marginBottom: 20 },
    foot: { paddingVertical: 20, fontSize: 12, textAlign: 'center', color: colors.content },
  }),
);
