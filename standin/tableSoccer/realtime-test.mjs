import assert from 'node:assert/strict';
import { after, before, beforeEach, test } from 'node:test';
import { io } from 'socket.io-client';
import { createStandin } from '../server.mjs';
import { loadComputer } from './rules.mjs';

const PATH = '/gtw/games/socket.io';
const SARA = '09120000011';
const KAVEH = '09120000016';
const NIMA = '09120000024';
let standin;
let phones = [];

before(async () => {
  // Port 0 lets the system pick a free port, so addresses have to be built from `standin.url`.
  standin = await createStandin({ port: 0, print: () => {} });
});
beforeEach(() => {
  // Set again each time, because a test may slow the matches down. Old phones hang up before the
  // reset, so that they don't linger into the new state.
  standin.matchSpeed = 10_000;
  hangUp();
  standin.reset();
});
after(() => {
  hangUp();
  // The returned promise makes the runner wait until the server has closed.
  return standin.close();
});

function hangUp() {
  for (const phone of phones) phone.socket.close();
  phones = [];
}

async function post(path, body) {
  const headers = { 'content-type': 'application/json' };
  const answer = await fetch(standin.url + path, {
    method: 'POST',
    headers,
    body: JSON.stringify(body),
  });
  return answer.json();
}

async function signIn(phone) {
  await post('/gtw/authentication/api/v1/login/otp/request', { phone });
  const { code } = await (await fetch(`${standin.url}/_standin/otp?phone=${phone}`)).json();
  return (await post('/gtw/authentication/api/v1/login/otp', { phone, otp: code })).token;
}

/** A phone on the line; `heard` resolves with the next event of a name, also one that came before. */
async function connect(phone) {
  // `forceNew` gives each phone a connection of its own; otherwise the client could share one
  // between sockets to the same address. The short `reconnectionDelay` keeps the test of a lost
  // connection quick.
  const socket = io(standin.url, {
    path: PATH,
    auth: { token: await signIn(phone) },
    transports: ['websocket'],
    reconnectionDelay: 20,
    forceNew: true,
  });
  // Holds events nobody has asked for yet, while `waiting` holds questions not yet answered.
  // `settle` runs whenever either grows, so it doesn't matter which comes first.
  const events = [];
  const waiting = [];
  const settle = () => {
    // Walks a copy, since answered entries are taken out of `waiting` on the way.
    for (const one of [...waiting]) {
      const index = events.findIndex(([name]) => name === one.name);
      if (index < 0) continue;
      waiting.splice(waiting.indexOf(one), 1);
      // A claimed event leaves the list, so asking for the same name again gets the next one, not
      // the same one twice.
      one.resolve(events.splice(index, 1)[0][1]);
    }
  };
  socket.onAny((name, payload) => {
    events.push([name, payload]);
    settle();
  });
  const player = {
    socket,
    events,
    send: (name, payload) => socket.emit(name, payload),
    heard: (name) =>
      new Promise((resolve) => {
        waiting.push({ name, resolve });
        settle();
      }),
  };
  phones.push(player);
  // This also uses up the first `connected`, so a later `heard('connected')` waits for a
  // reconnection.
  assert.deepEqual(await player.heard('connected'), { resumed: false });
  return player;
}

/** Lets the computer play for a phone whenever it is its turn. */
function playAlone({ socket }, side) {
  const { pickAiShot } = loadComputer();
  let latest;
  // The shot is chosen from the last state heard, so a `match_state` has to come before the first
  // `your_turn`. These listeners take nothing from `events`, and `heard` still finds both names.
  socket.on('match_state', (match) => (latest = match));
  socket.on('your_turn', () => socket.emit('shot', pickAiShot(latest, side, 'medium')));
}

test('two who look for an opponent play a match to its end, and another one', async () => {
  const sara = await connect(SARA);
  const kaveh = await connect(KAVEH);
  sara.send('join_queue', { formationId: 'wide' });
  await sara.heard('queue_joined');
  // Not a formation, but a name that plain objects inherit, so a bare lookup would find something.
  // The server is expected to fall back to `balanced`.
  kaveh.send('join_queue', { formationId: 'constructor' });
  playAlone(sara, 'home');
  playAlone(kaveh, 'away');

  const { players } = await kaveh.heard('match_started');
  assert.deepEqual(
    players.map(({ userId, team, formationId }) => [userId, team, formationId]),
    [
      ['emp-sara', 'home', 'wide'],
      ['emp-kaveh', 'away', 'balanced'],
    ],
  );
  const { winner, score } = await sara.heard('match_finished');
  // `winner` is a key of `score`, and a match ends at five goals.
  assert.equal(score[winner], 5);
  assert.deepEqual(standin.state.games.matches.at(-1).score, score);

  sara.send('request_rematch');
  assert.equal((await kaveh.heard('rematch_status')).players[0].rematchReady, true);
  kaveh.send('request_rematch');
  await sara.heard('rematch_started');
});

test('a room takes whom it was opened for, and others may watch', async () => {
  const [sara, kaveh, nima] = [await connect(SARA), await connect(KAVEH), await connect(NIMA)];
  sara.send('create_room', { formationId: 'flat', inviteUserId: 'emp-kaveh' });
  const { code } = await sara.heard('room_joined');
  nima.send('join_spectate', { code });
  assert.equal((await nima.heard('error_message')).message, 'Match not started');
  nima.send('join_room', { code, formationId: 'flat' });
  assert.equal((await nima.heard('error_message')).message, 'Not invited to this room');
  kaveh.send('join_room', { code, formationId: 'flat' });
  await kaveh.heard('match_started');
  nima.send('join_spectate', { code });
  assert.equal((await nima.heard('spectator_joined')).spectatorCount, 1);
  await nima.heard('match_state');

  kaveh.send('shot', { discId: 'disc-7', dx: 0, dy: 1, power: 5 });
  assert.equal((await kaveh.heard('error_message')).message, 'Not your turn');
  // The same shot as Kaveh's, but on Sara's turn: it gets past the check of turns and is refused
  // for the shot itself.
  sara.send('shot', { discId: 'disc-7', dx: 0, dy: 1, power: 5 });
  assert.equal((await sara.heard('error_message')).message, 'Invalid shot');
  kaveh.send('leave');
  await sara.heard('opponent_left');
  await nima.heard('opponent_left');
  // Unclaimed events stay in `events`, so a `match_started` sent to Nima would still be found
  // here.
  assert.ok(!nima.events.some(([name]) => name === 'match_started'), 'who watches is no player');
});

test('a lost connection finds its match again, and a lost opponent ends it', async () => {
  // Far slower than `beforeEach` sets it, so that the match is still going when the connection
  // drops and comes back.
  standin.matchSpeed = 20;
  const [sara, kaveh] = [await connect(SARA), await connect(KAVEH)];
  sara.send('join_queue', { formationId: 'flat' });
  kaveh.send('join_queue', { formationId: 'flat' });
  await kaveh.heard('match_started');
  assert.deepEqual(await post('/_standin/actions/gamesDrop', { userId: 'emp-kaveh' }), {
    dropped: 1,
  });
  await sara.heard('opponent_disconnected');
  // Kaveh's client reconnects by itself after the drop. Closing the socket by hand, as below,
  // stops that, so Sara hears that he left.
  assert.deepEqual(await kaveh.heard('connected'), { resumed: true });
  await sara.heard('opponent_reconnected');
  kaveh.socket.close();
  await sara.heard('opponent_left');
});

test('the winner of a bracket match moves on', async () => {
  const [sara, kaveh] = [await connect(SARA), await connect(KAVEH)];
  // The example cup has `1-2` settled already, so `1-1` is the last open match of its round. Its
  // end leaves two winners, and the second round is drawn as the final.
  const match = { tournamentId: 'cup-live', matchKey: '1-1', formationId: 'flat' };
  sara.send('join_tournament_match', { ...match, matchKey: '9-9' });
  assert.equal((await sara.heard('error_message')).message, 'Invalid tournament match');
  sara.send('join_tournament_match', match);
  await sara.heard('tournament_queue_joined');
  playAlone(sara, 'home');
  playAlone(kaveh, 'away');
  kaveh.send('join_tournament_match', match);
  await kaveh.heard('match_finished');
  assert.equal(standin.state.games.tournaments[1].rounds[1].label, 'فینال');
});

test('tests see what phones say, and speak to them', async () => {
  const sara = await connect(SARA);
  sara.send('join_challenge_match', { challengeId: 'challenge-1', formationId: 'flat' });
  assert.equal((await sara.heard('error_message')).message, 'Invalid challenge');
  const [entry] = standin.requests.filter(({ method }) => method === 'SOCKET');
  assert.equal(entry.path, `${PATH}/join_challenge_match`);
  assert.equal(entry.body.challengeId, 'challenge-1');
  await post('/_standin/actions/gamesEmit', { userId: 'emp-sara', event: 'your_turn' });
  await sara.heard('your_turn');

  // Made without `connect`, which would wait for a `connected` that never comes. It isn't in
  // `phones` either, so it is closed here, before the check that could fail.
  const stranger = io(standin.url, { path: PATH, auth: { token: 'made-up' }, forceNew: true });
  const refusal = await new Promise((resolve) => stranger.on('connect_error', resolve));
  stranger.close();
  assert.equal(refusal.message, 'Unauthorized');
});
