/*
 * Draws two cards of a shop's page: the offer for paying the bill in the app, and the coupons to
 * take. The shop and the coupons come from the parent and are not changed here; a tap on a coupon
 * goes up through the fold to the block, which sends the request and lets the parent know through
 * received. Whether the coupon list is unfolded is the only state of its own.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import { Toast } from '~/feedback/Toast';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { tellOfChange } from '~/http/tellOfChange';
import { type OtoShopCoupon, type OtoShopDetail, otoShopApi } from '~/services/otoShopApi';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { billOffer } from './billOffer';

interface CouponBlockProps {
  shopDetailData: OtoShopDetail;
  couponListData: readonly OtoShopCoupon[];
  /** A coupon was taken, or may have been. */
  received: () => void;
}

/** Paying the bill in the app, and the shop's coupons. */
export const OtoShopCouponBlock = observer(function OtoShopCouponBlock({ shopDetailData, couponListData, received }: CouponBlockProps) {
  // Made here and not in each row, so all coupons share one lock.
  const runOnce = useAsyncLock();
  const take = ({ id }: OtoShopCoupon) =>
    runOnce(async () => {
      try {
        // The success toast waits for this, so a refused request goes to the catch and shows its
        // error instead.
        await tellOfChange(otoShopApi.o2oGetCoupon({ coupon_id: id }), received);
        Toast.show('领取成功');
      } catch (error) {
        Toast.errorHandle(error);
      }
    });
  // Boolean turns a has_bill of 0 into false; React Native cannot draw a bare number outside a
  // Text. The bill row needs both the flag and the tip, and an empty coupon list draws no card.
  return (
    <>
      {Boolean(shopDetailData.has_bill && shopDetailData.bill_tip) && <BillRow shop={shopDetailData} />}
      {couponListData.length > 0 && <CouponFold coupons={couponListData} onTake={take} />}
    </>
  );
});

const BillRow = observer(function BillRow({ shop }: { shop: OtoShopDetail }) {
  // The store is read during the render of this observer, so the offer is worked out anew when an
  // observable value there changes. Each of the three texts is drawn only if there is one.
  const { tag, saving, pool } = billOffer(shop, { rebateMode: appStore.rebate_mode, isAudit: appStore.appConfig.is_audit_version });
  // The parent draws this row only with a bill_tip; the fallback satisfies the optional type.
  const { week, time } = shop.bill_tip ?? {};
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <View style={styles.texts}>
          <View style={styles.offer}>
            <Text style={styles.title}>买单</Text>
            {tag && (
              <Text numberOfLines={1} style={styles.tag}>
                {tag}
              </Text>
            )}
            {saving && (
              <Text numberOfLines={1} adjustsFontSizeToFit style={styles.saving}>
                {saving}
              </Text>
            )}
          </View>
          <Text numberOfLines={1} style={styles.small}>
            {week}
          </Text>
          {time ? (
            <Text numberOfLines={1} style={styles.small}>
              {time}
            </Text>
          ) : null}
        </View>
        <Touchable
          accessibilityRole="button"
          onPress={() => navigationService.goToRoute('BusinessPay', { shopDetail: shop })}
          containerStyle={styles.button}
        >
          <Text style={styles.buttonText}>去买单</Text>
        </Touchable>
      </View>
      {pool && <Text style={styles.pool}>{pool}</Text>}
    </View>
  );
});

type Take = (coupon: OtoShopCoupon) => void;

/**
 * How many coupons show while folded. A single coupon gets no fold button; of three, one shows
 * with the button below it, and all three once opened.
 */
const folded = 1;

function CouponFold({ coupons, onTake }: { coupons: readonly OtoShopCoupon[]; onTake: Take }) {
  // Belongs to the mounted card, so a refreshed coupon list keeps it open, but a list that runs
  // empty removes the card and the next one starts folded.
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={[styles.card, styles.ticket]}>
      {(isOpen ? coupons : coupons.slice(0, folded)).map(coupon => (
        <CouponRow key={coupon.id} coupon={coupon} onTake={onTake} />
      ))}
      {coupons.length > folded && (
        <Touchable accessibilityRole="button" aria-expanded={isOpen} onPress={() => setOpen(!isOpen)} containerStyle={styles.fold}>
          <Text style={styles.foldText}>{isOpen ? '收起' : '更多优惠券'}</Text>
          <Image source={isOpen ? Images.o2o_packUp : Images.o2o_moreDown} style={styles.arrow} />
        </Touchable>
      )}
    </View>
  );
}

function CouponRow({ coupon, onTake }: { coupon: OtoShopCoupon; onTake: Take }) {
  const take = () => onTake(coupon);
  // Number lets 1 and '1' count alike. Being out is tested first below, so a coupon that is both
  // taken and out shows 已抢光 and has no button.
  const isOut = Number(coupon.receive_out) === 1;
  const isTaken = Number(coupon.has_receive) === 1;
  // Number also drops trailing zeros from the amounts: '100.00' and '20.00' read 满100减20.
  return (
    <View style={[styles.row, styles.coupon]}>
      <View style={[styles.notch, styles.left]} />
      <View style={styles.texts}>
        <Text numberOfLines={1} adjustsFontSizeToFit style={styles.amount}>
          满{Number(coupon.condition_money)}减{Number(coupon.money)}
        </Text>
        <Text style={styles.small}>全店通用</Text>
      </View>
      {isOut ? (
        <Text style={[styles.state, styles.out]}>已抢光</Text>
      ) : (
        <Touchable accessibilityRole="button" onPress={take} containerStyle={isTaken ? undefined : styles.button}>
          <Text style={isTaken ? styles.state : styles.buttonText}>{isTaken ? '已领取' : '领取'}</Text>
        </Touchable>
      )}
      <View style={[styles.notch, styles.right]} />
    </View>
  );
}

/**
 * Diameter of the circles at the two edges of a coupon. Each is moved out by half, 6, and the
 * card's hidden overflow cuts that half off; the rest, in the page's background colour, looks like
 * a bite out of the ticket.
 */
const notch = 12;

/**
 * Styles later in a list win: ticket has to follow card, and out has to follow state, for their
 * colours to show.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: 10, marginTop: 10, borderRadius: 10, overflow: 'hidden', backgroundColor: colors.elbg },
  ticket: { backgroundColor: '#FFEFEA' },
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 14, paddingVertical: 12 },
  texts: { flex: 1, marginRight: 10 },
  offer: { flexDirection: 'row', alignItems: 'center' },
  title: { fontSize: 16, fontWeight: 'bold' },
  tag: {
    flexShrink: 1,
    marginLeft: 8,
    paddingHorizontal: 5,
    paddingVertical: 1,
    borderRadius: 3,
    overflow: 'hidden',
    fontSize: 11,
    color: colors.theme,
    backgroundColor: '#FFEDE8',
  },
  saving: {
    flexShrink: 1,
    marginLeft: 8,
    paddingLeft: 8,
    borderLeftWidth: StyleSheet.hairlineWidth,
    borderLeftColor: colors.content,
    fontSize: 12,
    color: colors.theme,
  },
  small: { marginTop: 5, fontSize: 12, color: colors.content },
  button: { minWidth: 68, height: 30, borderRadius: 15, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.theme },
  buttonText: { fontSize: 13, color: '#fff' },
  pool: { paddingVertical: 6, paddingHorizontal: 14, fontSize: 12, color: colors.theme, backgroundColor: '#FFF2EC' },
  coupon: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: '#FBDCD3' },
  amount: { fontSize: 17, fontWeight: 'bold', color: colors.theme },
  state: { minWidth: 68, paddingVertical: 8, textAlign: 'center', fontSize: 13, color: colors.theme },
  out: { color: colors.content },
  notch: {
    position: 'absolute',
    top: '50%',
    width: notch,
    height: notch,
    borderRadius: notch / 2,
    backgroundColor: colors.bodybg,
  },
  left: { left: -notch / 2 },
  right: { right: -notch / 2 },
  fold: { paddingVertical: 9, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  foldText: { fontSize: 12, color: colors.content },
  arrow: { width: 12, height: 12, marginLeft: 4 },
});
