import { StreakLogCard } from './StreakLogCard';
import { StreakLogSheet } from './StreakLogSheet';
import { useStreakLogPurchase } from './useStreakLogPurchase';

export function StreakLogSection() {
  const { card, sheet } = useStreakLogPurchase();
  return (
    <>
      {card && <StreakLogCard {...card} />}
      {sheet && <StreakLogSheet {...sheet} />}
    </>
  );
}
