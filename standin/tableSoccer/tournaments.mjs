/*
 * Runs knockout tournaments as plain objects that are changed in place. `drawRound` adds a round
 * of pairs, `nextMatchOf` finds a player's open match, and `settleMatch` records a result. When a
 * round's last match is settled, its winners go back into `drawRound`, until a single winner is
 * left as champion. Only the last round is ever played, so a round has to be drawn before anything
 * can be settled.
 */
import { findById, refuse } from '../http.mjs';

/** By how many players are left. */
const ROUND_NAMES = { 2: 'فینال', 4: 'نیمه‌نهایی', 8: 'یک‌چهارم نهایی' };

/** One in every state. */
export function exampleTournaments() {
  const sara = { userId: 'emp-sara', name: 'سارا محمدی' };
  const kaveh = { userId: 'emp-kaveh', name: 'کاوه نوری' };
  const reza = { userId: 'emp-reza', name: 'رضا موسوی' };
  const elham = { userId: 'emp-elham', name: 'الهام باقری' };
  const nima = { userId: 'emp-nima', name: 'نیما صالحی' };
  const tournaments = [
    newTournament('cup-open', 'جام بهار', [kaveh, elham, nima]),
    newTournament('cup-live', 'جام ساحل', [sara, kaveh, reza, elham]),
    newTournament('cup-over', 'جام زمستان', [nima, sara]),
    { ...newTournament('cup-cancelled', 'جام شبانه', [reza]), status: 'cancelled' },
  ];
  drawRound(tournaments[1]);
  // Elham goes on, while Sara against Kaveh (`1-1`) stays open, so this cup waits in its first
  // round.
  settleMatch(tournaments, 'cup-live', '1-2', { 'emp-reza': 1, 'emp-elham': 3 });
  drawRound(tournaments[2]);
  // The only match of its round, so this ends the cup with Nima as champion.
  settleMatch(tournaments, 'cup-over', '1-1', { 'emp-nima': 3, 'emp-sara': 2 });
  return tournaments;
}

export function newTournament(_id, title, participants = [], minPlayers = 4, maxPlayers = 16) {
  return { _id, title, status: 'open', participants, minPlayers, maxPlayers, rounds: [] };
}

/** Pairs the players in their order; one who is left over goes on without a match. */
export function drawRound(tournament, players = tournament.participants) {
  const roundNumber = tournament.rounds.length + 1;
  // Number-like keys come in rising order, so this finds the smallest size that fits: 3 players
  // give 4, 5 give 8. Above 8 nothing fits and the label falls back to the round's number.
  const size = Object.keys(ROUND_NAMES).find((count) => players.length <= Number(count));
  const matches = [];
  // Of three players the third gets a match alone and is its winner at once, so the round doesn't
  // wait for it.
  for (let first = 0; first < players.length; first += 2) {
    const [player1, player2] = players.slice(first, first + 2);
    matches.push({
      matchKey: `${roundNumber}-${matches.length + 1}`,
      players: [player1, player2].filter(Boolean),
      player1Name: player1.name,
      player2Name: player2?.name,
      status: player2 ? 'در انتظار بازی' : 'استراحت',
      winner: player2 ? null : player1,
    });
  }
  tournament.status = 'active';
  tournament.rounds.push({
    roundNumber,
    label: ROUND_NAMES[size] ?? `دور ${roundNumber}`,
    matches,
  });
}

/** The match that a player has to play next, with its tournament. */
export function nextMatchOf(tournaments, userId) {
  for (const tournament of tournaments) {
    const match = tournament.rounds
      .at(-1)
      ?.matches.find(
        ({ players, winner }) => !winner && players.some((one) => one.userId === userId),
      );
    if (match) return { tournament, match };
  }
  return null;
}

/** Ends a match by the goals of each player; the last one of a round brings the next round. */
export function settleMatch(tournaments, tournamentId, matchKey, goals) {
  const tournament = findById(tournaments, tournamentId, 'Tournament');
  const { matches } = tournament.rounds.at(-1) ?? refuse(409, 'Not started');
  // A match with a winner is passed over, so no result is entered twice and a rest can't be
  // played.
  const match = matches.find((one) => one.matchKey === matchKey && !one.winner);
  if (!match) refuse(409, 'No such match to play');
  const [player1, player2] = match.players;
  match.score = { player1: goals[player1.userId], player2: goals[player2.userId] };
  match.status = 'completed';
  match.winner = match.score.player1 > match.score.player2 ? player1 : player2;
  // In the order of the matches, so the winners of neighbouring matches meet next.
  const winners = matches.map(({ winner }) => winner);
  if (!winners.every(Boolean)) return;
  if (winners.length > 1) {
    drawRound(tournament, winners);
    return;
  }
  tournament.status = 'finished';
  tournament.championName = winners[0].name;
}
