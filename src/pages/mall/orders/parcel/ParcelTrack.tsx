import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { KitLogisticsStepRow } from '~/component/KitLogisticsStepRow';
import { EmptyView } from '~/component/views/EmptyView';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { copyText } from '~/core/copyText';
import type { ScreenProps } from '~/core/routeTypes';
import { LoadingView } from '~/feedback/LoadingView';
import { Toast } from '~/feedback/Toast';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { datefmt, parserDateString } from '~/utils/format';
import { zyOrderStore } from '../zyOrderStore';

const states = ['快递收件(揽件)', '在途中', '正在派件', '已签收', '派送失败', '疑难件', '退件签收'];

/** Where an order's parcel is. */
export default observer(function ParcelTrack({ route }: ScreenProps<{ LogisticsList: { id: number | string } }, 'LogisticsList'>) {
  const { id } = route.params;
  const [isLoaded, setIsLoaded] = useState(false);
  useEffect(() => {
    void zyOrderStore.getOrderExpress({ order_id: id }).then(() => setIsLoaded(true));
  }, [id]);

  const { deliverystatus, goodsLogo, expName = '', number = '', list = [], updateTime, addressInfo, issign } = zyOrderStore.OrderExpress;
  const state = states[Number(deliverystatus)];
  const isSigned = Boolean(issign);
  const hasHead = Boolean(goodsLogo && state);
  const copy = async () => {
    await copyText(number);
    Toast.show('复制成功');
  };
  return (
    <SafeAreaView>
      <Header title="物流详情" containerStyle={styles.header} />
      {isLoaded ? (
        <ScrollView contentContainerStyle={styles.page}>
          {hasHead && (
            <View style={styles.card}>
              <View style={styles.row}>
                <Image source={goodsLogo} style={styles.logo} />
                <Text style={styles.state}>{state}</Text>
              </View>
              <View style={[styles.row, styles.waybill]}>
                <Text style={styles.number}>{expName + number}</Text>
                <Touchable accessibilityRole="button" accessibilityLabel="复制运单号" onPress={copy} containerStyle={styles.copyArea}>
                  <Image source={Images.oto_copy} style={styles.copy} />
                </Touchable>
              </View>
            </View>
          )}
          {!hasHead && list.length === 0 && <EmptyView hitText="暂无物流信息" style={styles.none} />}
          {list.length > 0 && (
            <View style={styles.card}>
              {addressInfo ? (
                <KitLogisticsStepRow
                  index={1}
                  lineHeight={66}
                  highlighted={isSigned}
                  marker={isSigned ? Images.shou1 : Images.shou}
                  contentext={`收货地址：${addressInfo}`}
                />
              ) : null}
              {list.map(({ time, status }, index) => {
                const isCurrent = !isSigned && time === updateTime;
                const seconds = parserDateString(time);
                const when = (pattern: string) => (Number.isNaN(seconds) ? undefined : datefmt(seconds, pattern));
                return (
                  <KitLogisticsStepRow
                    // biome-ignore lint/suspicious/noArrayIndexKey: two steps can be told alike
                    key={index}
                    index={index + 1}
                    lineHeight={66}
                    highlighted={isCurrent}
                    marker={isCurrent ? Images.back_tkxq : undefined}
                    hours={when('hh:mm')}
                    days={when('MM月dd日')}
                    contentext={status}
                  />
                );
              })}
            </View>
          )}
        </ScrollView>
      ) : (
        <LoadingView.Default />
      )}
    </SafeAreaView>
  );
});

const styles = StyleSheet.create({
  ...px2dp({
    page: { paddingBottom: 40 },
    none: { paddingVertical: 100 },
    card: { marginHorizontal: 20, marginTop: 20, padding: 24, borderRadius: 12, backgroundColor: colors.elbg },
    row: { flexDirection: 'row', alignItems: 'center' },
    logo: { width: 100, height: 100, borderRadius: 8 },
    state: { marginLeft: 20, fontSize: 16, fontWeight: 'bold' },
    waybill: { marginTop: 20, paddingTop: 20, borderTopWidth: 1, borderTopColor: colors.divider },
    number: { flexShrink: 1, fontSize: 13, color: colors.content },
    copyArea: { margin: px2dp._not(-12), marginLeft: px2dp._not(-4), padding: px2dp._not(12) },
    copy: { width: 28, height: 28 },
  }),
  header: { backgroundColor: colors.elbg },
});
