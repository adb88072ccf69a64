/*
 * Lists the contact, phone, address and appointment of a service at home as rows of a detail card.
 */
import type { OtoReceiver } from '~/services/otoOrderTypes';
import { datefmt } from '~/utils/format';
import { DetailCard } from './DetailCard';

/**
 * Without an order line, or with a start time of 0, the appointment's value is empty.
 */
interface ServiceContactBlockProps {
  receiver_address: OtoReceiver;
  /** The first one has the appointment. */
  orderGoods: readonly { use_start_time: number }[];
}

/** Who is served at home, and when. */
export function ServiceContactBlock({ receiver_address, orderGoods: [line] }: ServiceContactBlockProps) {
  // Only the text '2' gives 女士; any other gender gives 先生.
  const { name, gender, phone, show_address } = receiver_address;
  return (
    <DetailCard
      title="服务信息"
      lines={2}
      rows={[
        ['联系人', `${name}(${gender === '2' ? '女士' : '先生'})`],
        ['联系方式', phone],
        ['服务地址', show_address],
        ['预约时间', line?.use_start_time ? datefmt(line.use_start_time, 'M月d日 hh:mm') : ''],
      ]}
    />
  );
}
