/** Finding somebody to play with, and watching others. */
export const soccerOnlineTexts = {
  'tableSoccer.findOpponent': ['پیدا کردن حریف', 'Find opponent'],
  'tableSoccer.findOpponentSub': [
    'خودکار با همکار آنلاین جفت می‌شی',
    'Auto-match with someone online',
  ],
  'tableSoccer.searchingOpponent': ['دنبال حریف می‌گردیم…', 'Finding an opponent…'],
  'tableSoccer.searchingHint': ['معمولاً چند ثانیه طول می‌کشد', 'Usually takes a few seconds'],
  'tableSoccer.waitingTournamentOpponent': [
    'منتظر {{name}} برای شروع براکت…',
    'Waiting for {{name}} to join bracket…',
  ],
  'tableSoccer.cancelSearch': ['لغو جستجو', 'Cancel search'],
  'tableSoccer.opponentLeft': ['حریف از بازی رفت', 'Opponent disconnected'],

  'tableSoccer.playWithFriend': ['بازی با همکار دلخواه', 'Play with a specific person'],
  'tableSoccer.playWithFriendSub': ['اتاق بساز و کدش را بفرست', 'Create a room and share the code'],
  'tableSoccer.inviteColleague': ['دعوت از یک همکار', 'Invite someone specific'],
  'tableSoccer.inviteAndCreate': ['ساخت اتاق برای {{name}}', 'Create room for {{name}}'],
  'tableSoccer.or': ['یا', 'or'],
  'tableSoccer.createOpenRoom': ['اتاق باز (هر کسی با کد)', 'Open room (anyone with code)'],
  'tableSoccer.enterCode': ['کد ۶ رقمی', '6-digit code'],
  'tableSoccer.join': ['ورود', 'Join'],
  'tableSoccer.roomCode': ['کد اتاق', 'Room code'],
  'tableSoccer.shareCode': ['این کد را به همکارت بده', 'Share this code with a colleague'],
  'tableSoccer.waitingOpponent': ['منتظر حریف…', 'Waiting for opponent…'],
  'tableSoccer.starting': ['مسابقه شروع می‌شود…', 'Starting match…'],

  'tableSoccer.watchMatch': ['تماشای مسابقه', 'Watch match'],
  'tableSoccer.watchMatchSub': [
    'با کد اتاق، مسابقهٔ زنده را ببین',
    'Spectate a live game with room code',
  ],
  'tableSoccer.watchMatchHint': [
    'کد مسابقه‌ای را که در جریان است وارد کن',
    'Enter the code of an active match',
  ],
  'tableSoccer.watch': ['تماشا', 'Watch'],

  'tableSoccer.rematchTap': [
    'برای بازی دوباره بزنید — حریف هم باید تأیید کند',
    'Tap rematch — opponent must confirm too',
  ],
  'tableSoccer.rematchWaiting': ['منتظر حریف…', 'Waiting for opponent…'],
} as const;
