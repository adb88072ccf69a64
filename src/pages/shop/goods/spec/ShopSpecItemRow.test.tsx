/*
 * Checks that a card keyed by its place drops its open name field when the spec in it is deleted
 * and the next one takes over that card.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { ShopSpecItemRow } from './ShopSpecItemRow';
import { addItem, firstSpecs, specItems } from './specEdits';

/**
 * Begins with 规格1 and 规格2. After the deletion the card with key 0 stays mounted and shows 规格2.
 */
function Specs() {
  const [list, edit] = useState(() => addItem(firstSpecs(1)));
  return specItems(list).map((item, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: as in the editor
    <ShopSpecItemRow key={index} type={1} isEdit edit={edit} itemData={item} index={index} isLast={list.length === 1} />
  ));
}

test('a spec that moves into the place of a deleted one does not get what is typed there', () => {
  render(<Specs />);
  fireEvent.press(screen.getByLabelText('修改名称规格1'));
  fireEvent.changeText(screen.getByLabelText('规格名称'), '大杯');
  fireEvent.press(screen.getByLabelText('删除规格大杯'));
  expect(screen.getByText('规格2')).toBeTruthy();
  expect(screen.queryByLabelText('规格名称')).toBeNull();
});
