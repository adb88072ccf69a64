/*
 * Offers links to the earnings and account pages, followed by a sample of the single-choice sheet.
 * RouteList gets the page table, while ChoiceSample keeps its own state, so neither depends on the
 * other.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { ListItem } from '~/component/rows/ListItem';
import { noop } from '~/config/constants';
import { type Choice, ChoiceSheet } from '~/pages/me/withdraw/form/ChoiceSheet';
import { userStore } from '~/stores/userStore';
import { RouteList } from './RouteList';

const pages = {
  钱包: 'walletPage',
  任务钱包: 'TaskWalletPage',
  收益报表: 'ProfitPage',
  我的团队: 'TeamFansPage',
  粉丝订单: 'FansOrderPage',
  支付宝提现: 'WithdrawalPage',
  支付密码: 'ChangPayPage',
} as const;

/**
 * No year is preselected, so the row has no tip at first.
 */
const years: Choice[] = ['2022', '2023', '2024'].map(index => ({ index, name: `${index}年`, isSwitch: false }));

function ChoiceSample() {
  const [isOpen, setOpen] = useState(false);
  // The sheet returns the whole list through setChoices, with the selection marked by isSwitch.
  // The row's tip is the name of the first marked entry.
  const [choices, setChoices] = useState(years);
  const close = () => setOpen(false);
  return (
    <>
      <ListItem title="单选弹层" top={20} tip={choices.find(choice => choice.isSwitch)?.name} onPress={() => setOpen(true)} />
      <ChoiceSheet
        isVisible={isOpen}
        title="选择年份"
        selectData={choices}
        selectDataPress={setChoices}
        onBackdropPress={close}
        onBackButtonPress={close}
      />
    </>
  );
}

/** What the personal centre leads to. */
export default function Income() {
  // Loads the user data on mount for the stores; a failure is swallowed and the links stay usable.
  useEffect(() => void userStore.getUserCenter().catch(noop), []);
  return (
    <View>
      <RouteList pages={pages} />
      <ChoiceSample />
    </View>
  );
}
