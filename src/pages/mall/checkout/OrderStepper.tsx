import { NumberStepper } from '~/component/buttons/NumberStepper';
import { Toast } from '~/feedback/Toast';

interface OrderStepperProps {
  min?: number;
  max?: number;
  step?: number;
  value?: number;
  /** Steps stay within the limits. What is typed may pass `max`: the server knows best. */
  onChange: (value: number) => void;
}

/** The quantity of ordered goods. */
export function OrderStepper({ min = 1, max = 99, step = 1, value = 1, onChange }: OrderStepperProps) {
  const change = (by: number) => {
    if (value + by > max) Toast.show('你输入的数量超过当前商品限购数');
    onChange(Math.max(min, Math.min(max, value + by)));
  };
  return (
    <NumberStepper
      value={value}
      onStep={by => change(by * step)}
      onType={digits => digits && onChange(Math.max(min, Number(digits)))}
      isFull={value === max}
    />
  );
}
