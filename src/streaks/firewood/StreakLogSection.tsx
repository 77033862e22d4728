import { StreakLogCard } from './StreakLogCard';
import { StreakLogSheet } from './StreakLogSheet';
import { useStreakLogPurchase } from './useStreakLogPurchase';

/** The card with the number of logs, and the sheet in which the user buys more. */
export function StreakLogSection() {
  const { card, sheet } = useStreakLogPurchase();
  return (
    <>
      {card && <StreakLogCard {...card} />}
      {sheet && <StreakLogSheet {...sheet} />}
    </>
  );
}
