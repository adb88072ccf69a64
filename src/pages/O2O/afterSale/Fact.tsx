/*
 * Fixes the look of a label and value row by mapping them onto `OrderInfoRow`.
 */
import { OrderInfoRow, type OrderInfoRowProps } from '~/component/orders/orderRows';
import { colors } from '~/theme/colors';

/**
 * Only `lines` and `selectable` can be passed through; colour and alignment are set after the
 * spread and stay the same everywhere.
 */
interface FactProps extends Pick<OrderInfoRowProps, 'lines' | 'selectable'> {
  label: string;
  value: string | number;
}

/** A line of a refund's record. */
export const Fact = ({ label, value, ...rest }: FactProps) => (
  <OrderInfoRow {...rest} title={label} des={value} desColor={colors.title} justifyContent={1} />
);
