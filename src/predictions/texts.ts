/**
 * Holds the texts of the predictions screens, each key with a pair: Persian first, English second.
 * `feature.ts` hands the table over, and other files refer to a text by its key, as
 * `competitions.ts` does for bucket titles and `prediction.ts` for problems. A placeholder such as
 * `{{points}}` has to keep the same name in both languages, since a caller passes one set of
 * values. Some semi-final texts spell out the number 4, so they must change together with
 * `SEMI_FINALISTS` in `useSideBets.ts`. `as const` keeps the keys and pairs as literal types for
 * the declaration at the end.
 */
export const predictionsTexts = {
  'predictions.title': ['پیش‌بینی ورزشی', 'Sports predictions'],
  'predictions.subtitle': ['مسابقات سرگرمی شرکت', 'Company fun leagues'],
  'predictions.loadError': ['بارگذاری مسابقات ناموفق بود', 'Could not load competitions'],
  'predictions.pathActiveTitle': ['مسابقات فعال', 'Active competitions'],
  'predictions.pathActiveHint': ['پیش‌بینی بازی‌های در جریان', 'Predict upcoming matches'],
  'predictions.pathClosedTitle': ['مسابقات پایان‌یافته', 'Finished competitions'],
  'predictions.pathClosedHint': ['جدول برتر و نتایج', 'Leaderboard and results'],
  'predictions.allCompetitionsTitle': ['همه مسابقات', 'All competitions'],
  'predictions.allCompetitionsHint': ['فعال و آرشیو', 'Active and archive'],
  'predictions.emptyBucket': ['موردی در این بخش نیست', 'Nothing in this section'],
  'predictions.statusClosed': ['پایان‌یافته', 'Closed'],
  'predictions.sport.football': ['فوتبال', 'Football'],
  'predictions.sport.volleyball': ['والیبال', 'Volleyball'],
  'predictions.sport.wrestling': ['کشتی', 'Wrestling'],
  'predictions.sport.basketball': ['بسکتبال', 'Basketball'],
  'predictions.sport.other': ['سایر', 'Other'],

  'predictions.competitionSubtitle': ['بازی‌ها و جدول برتر', 'Matches and leaderboard'],
  'predictions.tabMatches': ['بازی‌ها', 'Matches'],
  'predictions.tabSideBets': ['جانبی', 'Side bets'],
  'predictions.tabLeaderboard': ['جدول برتر', 'Leaderboard'],
  'predictions.myRank': [
    'رتبه شما: {{rank}} · {{points}} امتیاز',
    'Your rank: {{rank}} · {{points}} pts',
  ],
  'predictions.mySidePoints': ['امتیاز جانبی: {{points}}', 'Side points: {{points}}'],
  'predictions.leaderboardEmpty': ['هنوز امتیازی نیست', 'No points yet'],

  'predictions.regulationTimeNote': [
    'نتیجه بازی بر اساس ۹۰ دقیقه (وقت قانونی) محاسبه می‌شود.',
    'Match scores are based on 90 minutes (regulation time).',
  ],
  'predictions.noMatches': ['بازی‌ای ثبت نشده', 'No matches yet'],
  'predictions.result': ['نتیجه', 'Result'],
  'predictions.yourPoints': ['{{n}} امتیاز', '{{n}} pts'],
  'predictions.yourPrediction': ['پیش‌بینی شما', 'Your prediction'],
  'predictions.predictedWinner': ['برنده: {{team}}', 'Winner: {{team}}'],
  'predictions.knockoutHint': [
    'مرحله حذفی: +۳ امتیاز برای پیش‌بینی درست برنده',
    'Knockout: +3 pts for correct winner prediction',
  ],
  'predictions.predict': ['پیش‌بینی', 'Predict'],
  'predictions.editPrediction': ['ویرایش پیش‌بینی', 'Edit prediction'],
  'predictions.selectWinner': ['برنده', 'Winner'],
  'predictions.submitPrediction': ['ثبت پیش‌بینی', 'Submit prediction'],
  'predictions.scoreInvalid': ['نتیجه معتبر وارد کنید', 'Enter a valid score'],
  'predictions.winnerRequired': [
    'برای مساوی، برنده را انتخاب کنید',
    'Select the winner for a draw',
  ],

  'predictions.sideBetsUnavailable': [
    'امتیازات جانبی هنوز فعال نشده',
    'Side bets are not available yet',
  ],
  'predictions.championBetTitle': ['پیش‌بینی قهرمان', 'Champion prediction'],
  'predictions.championBetHint': [
    'انتخاب قهرمان جام · {{points}} امتیاز',
    'Pick the champion · {{points}} pts',
  ],
  'predictions.deadline': ['مهلت', 'Deadline'],
  'predictions.sideBetClosed': ['مهلت تمام شده', 'Closed'],
  'predictions.submitChampionPick': ['ثبت قهرمان', 'Submit champion'],
  'predictions.championPickRequired': ['قهرمان را انتخاب کنید', 'Select a champion'],
  'predictions.yourChampionPick': ['انتخاب شما: {{team}}', 'Your pick: {{team}}'],
  'predictions.semiFinalBetTitle': ['پیش‌بینی نیمه‌نهایی', 'Semi-final prediction'],
  'predictions.semiFinalBetHint': [
    '۴ تیم نیمه‌نهایی · {{points}} امتیاز برای هر تیم درست',
    'Pick 4 semi-finalists · {{points}} pts each',
  ],
  'predictions.semiFinalSelected': ['{{count}} از {{total}} تیم', '{{count}} of {{total}} teams'],
  'predictions.submitSemiFinalPick': ['ثبت ۴ تیم', 'Submit 4 teams'],
  'predictions.semiFinalPickRequired': ['دقیقاً ۴ تیم انتخاب کنید', 'Select exactly 4 teams'],
  'predictions.sideBetSubmitSuccess': ['پیش‌بینی شما ثبت شد', 'Your prediction has been saved'],
  'predictions.scoringHint': [
    'نتیجهٔ دقیق بیشترین امتیاز را دارد.',
    'The exact score earns the most points.',
  ],
  'predictions.predictionClosedHint': [
    'با شروع بازی، پیش‌بینی آن بسته می‌شود.',
    'Predictions close at kick-off.',
  ],
  'predictions.empty': ['مسابقه‌ای برای پیش‌بینی نیست.', 'Nothing to predict yet.'],
  'predictions.routeCenterText': [
    'مسابقه‌ای را برای پیش‌بینی انتخاب کنید.',
    'Choose a competition to predict.',
  ],
  'predictions.routeCenterTitle': ['پیش‌بینی‌ها', 'Predictions'],
} as const;

/**
 * Adds the table's type to the shared catalogue by declaration merging. As the type is taken from
 * the constant with `typeof`, a key added or renamed above changes it without a second edit here.
 * The entry name `predictions` matches the one under which `feature.ts` registers the texts, and
 * the two should stay the same. This block exists for the type checker alone and leaves nothing
 * behind at run time, so the texts themselves still have to reach the app through the feature.
 */
declare module '../core/texts/catalogue' {
  interface TextNamespaces {
    predictions: typeof predictionsTexts;
  }
}
