/**
 * For tests, in place of `@shopify/flash-list/dist/recyclerview/utils/measureLayout`: a list draws rows once it knows its
 * size.
 */
const box = { x: 0, y: 0, width: 400, height: 900 };

export const areDimensionsNotEqual = () => false;
export const measureParentSize = () => box;
export const measureFirstChildLayout = () => box;
export const measureItemLayout = () => ({ ...box, height: 100 });
