/*
 * Checks which screen a tap on goods leads to, by running the navigation service against a native
 * stack of empty screens. `showStack` mounts the stack and hands its container to the service,
 * then `openGoods` or a press on a cell navigates, and `opened` reads the outcome from the root
 * state. The stack has to be mounted first, since the service navigates through that container.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { navigationRef } from '~/core/navigationRef';
import { navigationService } from '~/core/navigationService';
import { GoodItem } from './GoodItem';
import type { GoodsItem } from './goodsItem';
import { openGoods } from './openGoods';

const Stack = createNativeStackNavigator();
const routes = ['start', 'flashSaleDetail', 'TaoDetails', 'ExplosiveProductsDetails', 'ProductDetails', 'ZYluckGoods', 'ZYGoodsDetail'];
/**
 * Cases spread this and add a `source_type`, some as a number and some as a string, because the
 * route compares it only after `Number`.
 */
const goods: GoodsItem = { item_id: 7, item_type: 'TM' };

/**
 * `start` is the component of the first screen, so a test can put a pressable cell there.
 */
const showStack = (start = () => null as React.ReactNode) =>
  render(
    <NavigationContainer ref={navigationService.setTopLevelNavigator}>
      <Stack.Navigator>
        {routes.map(name => (
          <Stack.Screen key={name} name={name} component={name === 'start' ? start : Empty} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
const Empty = () => null;
/**
 * The start screen is cut off, so a stack where nothing was opened gives `[]`, which is what an
 * unknown business must leave.
 */
const opened = () =>
  navigationRef.current
    ?.getRootState()
    ?.routes.slice(1)
    .map(({ name, params }) => [name, params]);

const guide = (data: GoodsItem) => ({ goodsId: data.item_id, goodInfo: data, simpleInfo: data, goodType: data.item_type });
/**
 * Without an `item_id` the route's `goodsId` is undefined, yet the record itself still travels in
 * `goodInfo`.
 */
const flash = { img: 'a' };

test.each<[string, GoodsItem, number, string, string | undefined, object | undefined]>([
  ['guide', goods, 1, 'default_h', 'TaoDetails', guide(goods)],
  ['flash sale without an id', flash, 1, 'flash', 'flashSaleDetail', guide(flash)],
  ['local life', { ...goods, source_type: 0 }, 2, '', 'ProductDetails', { productDetailId: 7 }],
  ['local hot goods', { ...goods, source_type: '1' }, 2, '', 'ExplosiveProductsDetails', { productDetailId: 7 }],
  ['local lucky group-buy', { ...goods, source_type: 2 }, 2, '', 'ExplosiveProductsDetails', { productDetailId: 7 }],
  ['mall', { ...goods, source_type: 1 }, 3, '', 'ZYGoodsDetail', { id: 7 }],
  ['mall lucky group-buy', { ...goods, source_type: '3' }, 3, '', 'ZYluckGoods', { cycle_id: 7, type: 1 }],
  ['another business', goods, 4, '', undefined, undefined],
])('the details of %s', async (_, data, business, type, name, params) => {
  await showStack();
  await act(async () => openGoods(data, business, type));
  expect(opened()).toEqual(name ? [[name, params]] : []);
});

test('a lucky group-buy returns to its own open details, and opens new ones over those of another', async () => {
  await showStack();
  const open = (item_id: number | string) => act(async () => openGoods({ item_id, source_type: 3 }, 3, ''));
  const ids = () => opened()?.map(([, params]) => (params as { cycle_id: number }).cycle_id);
  await open(1);
  await open(2);
  expect(ids()).toEqual([1, 2]);
  // The string '1' finds the screen opened with the number 1, and the screen of 2 above it goes.
  // The kept parameter is still a number, as `toEqual` tells 1 from '1'.
  await open('1');
  expect(ids()).toEqual([1]);
  await open(1);
  expect(ids()).toEqual([1]);
});

test('other goods open anew each time, from anywhere on their cell, but once for a double tap', async () => {
  await showStack(() => <GoodItem data={{ ...goods, title: '春茶', source_type: 1 }} businessType={2} type="search_h" />);
  const title = screen.getByText('春茶');
  await fireEvent.press(title);
  await fireEvent.press(title);
  expect(opened()).toHaveLength(1);
  await act(async () => openGoods({ ...goods, item_id: 8, source_type: 1 }, 2, ''));
  expect(opened()).toHaveLength(2);
});
