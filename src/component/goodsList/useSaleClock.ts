import { useCallback, useEffect, useRef, useState } from 'react';
import { useWhileShown } from '~/core/useWhileShown';
import { readSale, type Sale, type SaleReading, type SaleRules } from './saleClock';

/** `isNew`: the phase has just been entered. */
type Report = (reading: SaleReading, isNew: boolean) => void;

const read = (sale: Sale, rules: SaleRules) => readSale(sale, Date.now() / 1000, rules);

const looksSame = (a: SaleReading, b: SaleReading) =>
  a.phase === b.phase && (!a.phase.endsWith('clock') || Math.floor(a.seconds) === Math.floor(b.seconds));

/**
 * Follows a sale by the phone's clock, with one timer at most, and none while its screen is covered. In the day phases
 * `seconds` stays what it was on entry. A sale that stands still does not notice new times: key its bar by
 * them.
 */
export function useSaleClock(sale: Sale, rules: SaleRules, report?: Report): SaleReading {
  const [reading, setReading] = useState(() => read(sale, rules));
  const latest = useRef({ sale, report });
  useEffect(() => {
    latest.current = { sale, report };
  });

  const lastPhase = useRef<SaleReading['phase']>(undefined);
  useWhileShown(
    useCallback(() => {
      let timer: ReturnType<typeof setInterval> | undefined;
      const evaluate = () => {
        const next = read(latest.current.sale, rules);
        const isNew = next.phase !== lastPhase.current;
        const isTicking = rules.ticking.includes(next.phase);
        lastPhase.current = next.phase;
        if (!isTicking) clearInterval(timer);
        setReading(shown => (looksSame(shown, next) ? shown : next));
        latest.current.report?.(next, isNew);
        return isTicking;
      };
      if (evaluate()) timer = setInterval(evaluate, 1000);
      return () => clearInterval(timer);
    }, [rules]),
  );

  return reading;
}
