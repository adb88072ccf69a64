/*
 * Stacks a title, a free node, the body and a second free node in one card. The body is either
 * plain lines or labelled rows: justinfo wins over obj whenever it is given, so even an empty
 * array suppresses the rows. Texts and labels serve as React keys and must therefore be unique
 * within a card.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { OrderInfoRow } from '~/component/orders/orderRows';
import { Card } from '~/component/views/Card';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import type { Fields } from './refundProgress';

interface ReturnAddressBlockProps {
  title?: string;
  /**
   * Sits between the title and the body.
   */
  topCom?: ReactNode;
  /** Small lines of text; or */
  justinfo?: readonly string[];
  /** labels with their values. */
  obj?: Fields;
  /** Above each row, in design units. */
  itemMarginTop?: number;
  /**
   * Sits below the body, for example the pictures of a request.
   */
  bomCom?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/**
 * Used when obj is undefined: a card given neither lines nor fields shows these labels.
 */
const receiver: Fields = [
  ['收件人', ''],
  ['联系电话', ''],
  ['详细地址', ''],
];

/** A card with what an after-sale request says of itself. */
export const ReturnAddressBlock = ({
  title,
  topCom,
  justinfo,
  obj = receiver,
  itemMarginTop = 8,
  bomCom,
  style,
}: ReturnAddressBlockProps) => (
  <Card style={style}>
    {title && <Text style={styles.title}>{title}</Text>}
    {topCom}
    {justinfo
      ? justinfo.map(text => (
          <Text key={text} style={[styles.line, { marginTop: px2dp._px2dp(itemMarginTop) }]}>
            {text}
          </Text>
        ))
      : obj.map(([label, value]) => (
          <OrderInfoRow key={label} title={`${label}:`} des={value} justifyContent={1} margin_Top={itemMarginTop} />
        ))}
    {bomCom}
  </Card>
);

const styles = StyleSheet.create(
  px2dp({
    line: { fontSize: 12, lineHeight: 18, color: colors.content },
    title: { marginBottom: 10, fontSize: 15, fontWeight: 'bold' },
  }),
);
