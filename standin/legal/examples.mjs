/*
 * Supplies two example contracts, one still a draft and one in court, and the files behind their
 * versions. `FILES` is keyed by a version's `_id`, so a version that is added or renamed needs the
 * same key there. The dates are worked out once, when the module loads, and keep their distance
 * from that moment rather than from each request.
 */
import { signatureOf } from '../signature.mjs';

const DAY = 86_400_000;

/**
 * Counts back in whole days of 24 hours, so a larger number is an earlier date: the court case is
 * created at 210, approved at 195 and its signed version uploaded at 190.
 */
const daysAgo = (days) => new Date(Date.now() - days * DAY).toISOString();

/**
 * The contracts differ in their goal only; the other answers are shared text. Each call makes a
 * new object, so changing one contract's intake leaves the other's alone.
 */
const answers = (goal) => ({
  subjectGoal: goal,
  partiesCapacity: 'شیلات نمونهٔ کرانه و شرکت خوراک آبزیان شمال، ماهانه ۴۰ تن',
  financialTerms: 'هر تن ۶۸ میلیون تومان، بدون تغییر تا پایان سال',
  executionDelivery: 'تحویل در انبار مزرعه، هزینهٔ حمل با فروشنده',
});

/** @type {Stored<'listLegalContracts'>[]} */
export const CONTRACTS = [
  {
    _id: 'contract-feed',
    title: 'خرید خوراک قزل‌آلا از شرکت خوراک آبزیان شمال',
    contractType: 'purchase',
    status: 'draft_ready',
    requesterId: 'emp-sara',
    createdAt: daysAgo(9),
    updatedAt: daysAgo(2),
    intake: answers('تأمین خوراک شش‌ماههٔ دوم سال برای سه مزرعه'),
    briefText: 'فروشنده پیش‌پرداخت می‌خواهد؛ لطفاً در برابر آن ضمانت بگیرید.',
    versions: [
      {
        _id: 'version-feed-1',
        version: 1,
        kind: 'draft',
        fileName: 'feed-contract.jpg',
        uploadedAt: daysAgo(2),
      },
    ],
    feedbacks: [],
  },
  {
    _id: 'contract-ice',
    title: 'اجارهٔ سردخانهٔ بندر',
    contractType: 'contracting',
    status: 'litigating',
    requesterId: 'emp-ali',
    createdAt: daysAgo(210),
    updatedAt: daysAgo(12),
    intake: answers('نگهداری ماهی منجمد در سردخانهٔ بندر'),
    briefText: '',
    versions: [
      {
        _id: 'version-ice-1',
        version: 1,
        kind: 'signed',
        fileName: 'cold-storage.pdf',
        uploadedAt: daysAgo(190),
      },
    ],
    feedbacks: [
      {
        _id: 'feedback-ice-1',
        type: 'approval',
        byName: 'علی قاسمی',
        at: daysAgo(195),
        text: 'متن درست است.',
      },
    ],
    court: {
      enabled: true,
      courtName: 'شعبهٔ ۳ دادگاه حقوقی بندر انزلی',
      caseNumber: '1404-3-118',
      expenses: [{ _id: 'court-ice-1', title: 'هزینهٔ دادرسی', amount: 12_400_000 }],
      hearings: [{ _id: 'court-ice-2', title: 'جلسهٔ نخست', note: 'کارشناس تعیین شد' }],
    },
  },
];

/** What is behind the versions: a picture, and a link to a file elsewhere. */
export const FILES = {
  'version-feed-1': signatureOf('خوراک'),
  'version-ice-1': 'https://files.karaneh.example/cold-storage.pdf',
};
