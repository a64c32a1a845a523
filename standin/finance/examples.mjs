/**
 * Supplies the example advances and the rights of those who decide on them. The advances come from
 * a function, so each call makes new objects whose dates count back from that moment; a fraction
 * works too, 0.1 being 2.4 hours ago. APPROVERS is one constant object, shared by whoever imports
 * it.
 */
const daysAgo = (days) => new Date(Date.now() - days * 86_400_000).toISOString();

/**
 * The settled series at the end of the list computes its arguments: number 4 gives 6,000,000 from
 * 240 days ago, number 1 gives 1,500,000 from 360 days ago.
 */
const advance = (number, userId, status, amount, days, reason = '') => ({
  _id: `advance-${number}`,
  userId,
  status,
  amount,
  reason,
  createdAt: daysAgo(days),
  organizationId: 'org-karaneh',
});

/** Newest first, one in every status. Sara has none under way. */
export const initialAdvances = () => [
  advance(14, 'emp-pouya', 'pending_manager', 8_000_000, 0.1, 'هزینهٔ درمان پدرم'),
  advance(13, 'emp-elham', 'pending_manager', 25_000_000, 1, 'ودیعهٔ خانه'),
  advance(12, 'emp-ali', 'pending_ceo', 12_500_000, 2, 'تعمیر خودرو، مدل Peugeot 206'),
  advance(11, 'emp-nima', 'pending_expert', 5_000_000, 4),
  advance(10, 'emp-mehdi', 'pending_hr', 3_000_000, 9, 'خرید لپ‌تاپ'),
  advance(9, 'emp-nima', 'approved', 4_000_000, 40, 'شهریهٔ دانشگاه'),
  advance(8, 'emp-pouya', 'paid', 6_000_000, 75),
  advance(7, 'emp-nima', 'rejected', 90_000_000, 90, 'خرید خودرو'),
  advance(6, 'emp-sara', 'settled', 5_000_000, 160, 'سفر خانوادگی'),
  advance(5, 'emp-sara', 'rejected', 40_000_000, 200),
  ...[4, 3, 2, 1].map((number) =>
    advance(number, 'emp-nima', 'settled', number * 1_500_000, 400 - number * 40),
  ),
];

/** Zahra decides in the expert's place, but without the desk. */
export const APPROVERS = {
  'emp-reza': { canAccess: true, isAdmin: true, isFinanceManager: true },
  'emp-narges': { canAccess: true, isCeo: true },
  'emp-kaveh': { canAccess: true, isExpert: true },
  'emp-zahra': { isExpert: true },
};
