/*
 * Shows the fixed rules of promotion tasks as a scrolling page. The texts are built on each render
 * because the last section names the company, which comes in through the route; nothing is loaded.
 */
import { Fragment } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';

/**
 * Pairs of a section title and its lines. The texts also serve as React keys, so titles must
 * differ from one another, and so must the lines within a section.
 */
const rules = (company: string): [title: string, lines: string[]][] => [
  [
    '1.限时任务领取规则',
    [
      '(1)同一任务每个用户限领取一次。',
      '(2)在任务时间内，推广的有效份数达到对应档位后，才可获得该档位的红包；商品确认收货或核销后计为有效份数，退款商品不计入。',
      '(3)已领取的任务可在「我的」-「每日任务」中查看，也可在此领取新的任务。',
    ],
  ],
  [
    '2.限时任务推广规则',
    ['领取任务后，在任务时间内，您自己购买或好友通过您的分享购买任务商品，均计入有效份数；达到对应档位的份数，即可获得该档位的红包。'],
  ],
  [
    '3.红包发放说明',
    [
      '(1)推广的商品被使用或确认收货后，红包将发放至账户余额。',
      '(2)在任务时间内完成的推广，即使商品在任务结束后才使用或收货，仍计入有效份数，达到档位后发放红包。',
      '(3)所有推广红包均可在「我的」-「收益报表」中查看。',
    ],
  ],
  [
    '4.推广份数变更说明',
    [
      '(1)商品退款成功后，若有效份数低于已达到的档位，该档位的红包将被收回。',
      '(2)如有作弊行为，将取消活动资格及奖励，并保留进一步追究的权利。',
      `(3)活动最终解释权归${company}平台所有。`,
    ],
  ],
];

/** What holds for promotion tasks. */
export default function TaskRule({ route }: ScreenProps<{ TaskRule: { company_name?: string } | undefined }, 'TaskRule'>) {
  // The screen may be opened without params, and then the closing line goes without a company
  // name. The sections use a named Fragment because the short form cannot carry a key.
  return (
    <SafeAreaView contentBg={colors.elbg}>
      <Header title="任务规则" containerStyle={styles.white} />
      <ScrollView contentContainerStyle={styles.content}>
        {rules(route.params?.company_name ?? '').map(([title, lines]) => (
          <Fragment key={title}>
            <Text style={styles.title}>{title}</Text>
            {lines.map(line => (
              <Text key={line} style={styles.line}>
                {line}
              </Text>
            ))}
          </Fragment>
        ))}
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  white: { backgroundColor: colors.elbg },
  content: { paddingHorizontal: 16, paddingBottom: 32 },
  title: { marginTop: 18, fontSize: 15, fontWeight: 'bold' },
  line: { marginTop: 8, fontSize: 14, lineHeight: 23, color: colors.textColor66 },
});
