/*
 * Shows a points balance above a paged history that can be narrowed by month and kind. The filter
 * is the centre of it: the picker changes it, an effect restarts the history with it, and the two
 * buttons take their labels from it. Coming back to the screen renews the history and reads the
 * user again, after which the balance in the route gives way to the one in userStore. The balance
 * card observes that store by itself, so the screen need not.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Image, ImageBackground } from '~/component/image/Image';
import { PagedList } from '~/component/lists/PagedList';
import { monthText } from '~/component/pickers/MonthPicker';
import { PointsFilterPicker } from '~/component/pickers/PointsFilterPicker';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import { useComeBack } from '~/core/useComeBack';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { userCenterApi } from '~/services/userCenterApi';
import type { Amount, PointsRecord } from '~/services/userCenterTypes';
import { PagedStore } from '~/stores/PagedStore';
import { useKnownUser } from '~/stores/useKnownUser';
import { userStore } from '~/stores/userStore';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { labelSize } from '~/theme/labelSize';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { RecordRow } from '../wallet/recordRows';
import { PointsExplanation } from './PointsExplanation';

/**
 * Everything here is optional: without a title a default name is used, and without a balance the
 * card reads the store.
 */
interface ClubPageProps {
  /** The balance, and what the operator calls the points. */
  route: { params?: { title?: string; credit?: Amount } };
}

interface Filter {
  /** Such as "2024-3". */
  time: string;
  /** 0 is all. */
  kind: number;
}

/**
 * Labels for kinds 1 to 4, so the label of a kind is at kind - 1; 0 has no entry and gets its own
 * text on the button.
 */
const kinds = ['新增', '扣减', '充值', '返还'];

const thisMonth = () => {
  // getMonth counts from 0, so March gives 2 and needs the 1 added.
  const today = new Date();
  return monthText({ year: today.getFullYear(), month: today.getMonth() + 1 });
};

/**
 * The filter is handed to the loader with each page and not captured here, so one store serves
 * every month and kind.
 */
const createHistory = () =>
  new PagedStore<PointsRecord, number, Filter>(1, async (page, _, { kind, time }) => {
    // The server counts from 1 where the filter counts from 0: all goes out as type 1, and kind 2,
    // 扣减, as type 3.
    const { detailed, page_count } = await userCenterApi.rechargeDetailed({ page, page_size: 20, type: kind + 1, time });
    // An undefined next ends the list. With a page_count of 3, page 2 leads to 3 and page 3 to
    // nothing; a count that is no number ends it too, as the comparison is then false.
    return { rows: detailed, next: page < Number(page_count) ? page + 1 : undefined };
  });

/** The user's points, and their movements by month and kind. */
export default function ClubPage({ route: { params } }: ClubPageProps) {
  const title = params?.title ?? '禾珠';
  // Created once per mount, so the store outlives each change of the filter.
  const [history] = useState(createHistory);
  const [filter, setFilter] = useState<Filter>(() => ({ time: thisMonth(), kind: 0 }));
  // Which list the picker shows; undefined means it is closed.
  const [picker, setPicker] = useState<'date' | 'type'>();
  // Runs on mounting as well, so this is also the first load.
  useEffect(() => {
    // What another month or kind has brought must not stand under this one.
    void history.startOver(filter);
  }, [history, filter]);

  // The user may come back from where points are earned.
  const [isCreditOld, setCreditOld] = useState(false);
  // The two reads are independent. The route's balance is given up only after the user has been
  // read successfully, so a failed read leaves the old figure standing; once given up it is not
  // used again. PointsCard then gets undefined, which is what makes its default, the store's
  // balance, apply.
  useComeBack(() => {
    void userStore.getSingOnInfo().then(isRead => isRead && setCreditOld(true));
    void history.renew();
  });

  const closePicker = () => setPicker(undefined);
  // A choice may bring only a date or only a type, and the missing one keeps its present value:
  // from 2024-3 and kind 0, a type of "2" gives 2024-3 and kind 2.
  const choose = ({ date, type }: Record<string, string>) => {
    closePicker();
    const next = { time: date ?? filter.time, kind: type === undefined ? filter.kind : Number(type) };
    // The effect compares filters by identity, so setting an equal but new object would empty and
    // reload the list for nothing.
    if (next.time !== filter.time || next.kind !== filter.kind) setFilter(next);
  };
  // "2024-3" gives "2024" and "3"; the picker takes the month under the name day.
  const [year, month] = filter.time.split('-');
  return (
    <SafeAreaView>
      <Header title={title} containerStyle={styles.white} rightComponent={<PointsExplanation subject="credit_describe" />} />
      <PagedList
        store={history}
        renderItem={renderRecord}
        keyExtractor={keyOf}
        ListHeaderComponent={
          <View style={styles.head}>
            <PointsCard title={title} credit={isCreditOld ? undefined : params?.credit} />
            <View style={styles.filters}>
              <FilterButton label={filter.time} onPress={() => setPicker('date')} />
              <FilterButton isWide label={filter.kind ? `${title}${kinds[filter.kind - 1]}` : '全部'} onPress={() => setPicker('type')} />
            </View>
          </View>
        }
        empty={`暂无${title}明细…`}
        end={null}
        needFixedBtn
        style={styles.list}
      />
      <ModalLayer visible={picker !== undefined} align="bottom" onBackdrop={closePicker} onBack={closePicker}>
        <PointsFilterPicker datatype={picker ?? 'date'} title={title} year={year} day={month} type={filter.kind} sureClick={choose} />
      </ModalLayer>
    </SafeAreaView>
  );
}

/**
 * Types other than 1 and 2 get no sign: an amount of 5 reads "+5", "-5" or plain "5".
 */
const signs: Record<string, string> = { 1: '+', 2: '-' };
const keyOf = ({ id }: PointsRecord, index: number) => `${id}-${index}`;
/**
 * Defined outside the component, so the list gets the same function at each render.
 */
const renderRecord = ({ item: { id, title, description, time, amount, type } }: { item: PointsRecord }) => (
  <RecordRow
    title={title}
    description={description}
    time={time}
    amount={`${signs[type] ?? ''}${amount}`}
    onPress={() => navigationService.goToRoute('ClubTypeDetail', { id })}
  />
);

/** Without a balance it shows the user's newest one. */
const PointsCard = observer(function PointsCard({ title, credit = userStore.credit_amount }: { title: string; credit?: Amount }) {
  // The default for credit is read inside this observer, so the card follows the store. It applies
  // to undefined only; a balance of 0 is shown as 0.
  useKnownUser();
  return (
    <ImageBackground source={Images.mine_jifenbg} style={styles.card} containerStyle={styles.cardContent}>
      <View style={styles.line}>
        <Image source={Images.mine_jifen} style={styles.icon} />
        <Text numberOfLines={1} style={styles.name}>
          {title}
        </Text>
      </View>
      <Text numberOfLines={1} adjustsFontSizeToFit style={styles.credit}>
        {credit}
      </Text>
      {Number(userStore.userinfo.task?.is_show) === 1 && (
        <Touchable
          accessibilityRole="button"
          onPress={() => navigationService.goToRoute('DayOfTaskPage', { credit: credit || '0' })}
          containerStyle={styles.line}
        >
          <Text style={styles.name}>前往获取{title}</Text>
          <Image source={Images.mine_jifencharge} style={styles.arrow} />
        </Touchable>
      )}
    </ImageBackground>
  );
});

/**
 * The wide form makes room for the points' name followed by the kind; longer labels are cut to one
 * line.
 */
const FilterButton = ({ label, isWide = false, onPress }: { label: string; isWide?: boolean; onPress: () => void }) => (
  <Touchable accessibilityRole="button" onPress={onPress} containerStyle={[styles.filter, isWide && styles.wide]}>
    <Text numberOfLines={1} style={styles.filterText}>
      {label}
    </Text>
    <Image source={Images.pickICon} style={styles.arrow} />
  </Touchable>
);

const styles = StyleSheet.create({
  white: { backgroundColor: colors.elbg },
  list: { backgroundColor: colors.bodybg },
  name: { flexShrink: 1, fontSize: labelSize(14), color: colors.colorCBAA6B },
  credit: { fontSize: 34, lineHeight: 40, fontWeight: 'bold', color: colors.colorCBAA6B },
  filterText: { flexShrink: 1, fontSize: labelSize(14), color: colors.colorCBAA6B },
  ...px2dp({
    head: { paddingTop: 20, backgroundColor: colors.elbg },
    card: { width: 710, height: 260 },
    cardContent: { marginHorizontal: 20, paddingVertical: 24, paddingHorizontal: 36, justifyContent: 'space-between' },
    line: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', maxWidth: '80%' },
    icon: { width: 36, height: 36, marginRight: 12 },
    arrow: { width: 24, height: 24, marginLeft: 8 },
    filters: { flexDirection: 'row', padding: 20 },
    filter: {
      width: 200,
      height: 60,
      marginRight: 20,
      paddingHorizontal: 20,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      borderWidth: 1,
      borderColor: colors.colorCBAA6B,
      borderRadius: 30,
    },
    wide: { width: 260 },
  }),
});
