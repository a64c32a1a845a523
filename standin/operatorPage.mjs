/*
 * Draws the operator page as one HTML string from the current state, which it reads and does not
 * change itself. drawOperatorPage first narrows the lists down to what an operator can act on and
 * then fills a single template with them. Buttons come from the helper button, as small forms that
 * post to /_standin/actions/ followed by a name from the ACTIONS table in operatorActions.mjs. The
 * page shows the state at the moment of drawing, and a script at its end reloads it when the
 * window gets the focus again.
 */
import { tehranDay } from './dates.mjs';
import { html } from './html.mjs';
import { idOf, startsLater } from './missions/view.mjs';
import { pendingMeetings } from './services/organization.meetings.mjs';

/** The page on which a person plays the other side: the SMS, the administrator, a caller. */
export function drawOperatorPage({ state }) {
  const { employees, codes, pairings } = state.authentication;
  const { faceRequests, missions, switches, tags, qrCodes } = state.attendance;
  // Falls back to the id itself, so a record whose employee isn't in the list can still be drawn.
  const nameOf = (userId) => employees.find(({ _id }) => _id === userId)?.name ?? userId;
  const pending = faceRequests.filter(({ status }) => status === 'pending');
  // Expired codes are left out here but stay in the state. expiresAt is compared with Date.now(),
  // so it has to be in milliseconds.
  const waiting = codes.filter(({ expiresAt }) => expiresAt > Date.now());
  // The status alone isn't enough: an approved mission can be IN_PROGRESS while its start still
  // lies ahead. Such a mission gets the Start button, and End appears once its start time has
  // passed.
  const isUnderWay = (mission) => mission.status === 'IN_PROGRESS' && !startsLater(mission);
  // Submitted missions aren't listed with buttons; the page just counts them beside the button
  // that lets the deadline pass.
  const toCome = ['APPROVED', 'MANAGER_APPROVED', 'IN_PROGRESS'];
  const current = missions.filter(({ status }) => toCome.includes(status));
  const option = ({ _id, name }) => html`<option value="${_id}">${name}</option>`;
  // Built once and used in two forms, as the receiver of a notification and as the receiver of a
  // chat message.
  const choices = employees.map(option);
  const meetings = pendingMeetings(state);
  // Compares Tehran's calendar day, not that of the machine. Without a plan for today this is
  // undefined and the lunch section says 'None today.'.
  const lunch = state.food.dayPlans.find(({ dateKey }) => dateKey === tehranDay());
  const { identities } = state.messaging;
  // The sender of a chat message needs a private key in the state, so the From list holds just the
  // employees who have one. The To list offers everyone.
  const played = employees.filter(({ _id }) => identities[_id]?.privateKeyJwk).map(option);

  // Meeting requests come with their fields under either of two names, so the template tries date
  // before requestedDate and slotStart before requestedSlot, and uses the room's name when there
  // is no subject. The face check button sends the opposite of the current switch, and the lock
  // button does the same for each employee. The script at the end skips the reload while the
  // focused field has a value, so that a message being written isn't lost when the operator looks
  // at another window and comes back.
  return html`<!doctype html>
    <html lang="en">
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width" />
      <title>Stand-in gateway</title>
      <style>
        body {
          font:
            16px/1.5 system-ui,
            sans-serif;
          max-width: 52rem;
          margin: 2rem auto;
          padding: 0 1rem;
        }
        table {
          border-collapse: collapse;
          width: 100%;
        }
        td,
        th {
          border-bottom: 1px solid #ddd;
          padding: 0.4rem;
          text-align: start;
        }
        form {
          display: inline-flex;
          flex-wrap: wrap;
          gap: 0.4rem;
          margin: 0.2rem 0;
        }
        button,
        input,
        select {
          font: inherit;
          padding: 0.3rem 0.7rem;
        }
        img {
          height: 6rem;
        }
        code {
          unicode-bidi: isolate;
          font-size: 1.3rem;
        }
      </style>
      <h1>Stand-in gateway</h1>
      <p>Plays everyone the phone talks to. The page renews itself when you come back to it.</p>

      <h2>Sign-in codes</h2>
      ${waiting.length === 0 ? 'No code is waiting.' : ''}
      ${waiting.map(({ phone, code }) => html`<p>${phone}: <code>${code}</code></p>`)}

      <h2>Face requests</h2>
      ${pending.length === 0 ? 'No request is waiting.' : ''}
      ${pending.map(
        ({ userId, photos = [] }) =>
          html`<p>
            ${nameOf(userId)} ${photos.map((photo) => html`<img alt="" src="${photo}" />`)}
            ${button('decideFace', { userId, approved: true }, 'Approve')}
            ${button('decideFace', { userId, approved: false }, 'Reject')}
          </p>`,
      )}
      <p>
        Face checks ${switches.faceMatch ? 'match' : 'do not match'}.
        ${button('faceMatch', { match: !switches.faceMatch }, switches.faceMatch ? 'Let them fail' : 'Let them match')}
      </p>

      <h2>Employees</h2>
      <table>
        <tr>
          <th>Name</th>
          <th>Phone</th>
          <th>Role</th>
          <th></th>
        </tr>
        ${employees.map(
          ({ _id, name, phone, role, locked }) =>
            html`<tr>
              <td>${name}</td>
              <td>${phone}</td>
              <td>${role}</td>
              <td>
                ${button('lock', { userId: _id, locked: !locked }, locked ? 'Unlock' : 'Lock')}
                ${button('ring', { toUserId: _id }, 'Ring')}
                ${button('gamesOpponent', { userId: _id }, 'Opponent')}
                ${button('askLocation', { userId: _id }, 'Ask location')}
              </td>
            </tr>`,
        )}
      </table>

      <h2>Missions</h2>
      ${current.map(
        (mission) =>
          html`<p>
            ${nameOf(idOf(mission.creatorId))}, ${mission.city}:
            ${
              isUnderWay(mission)
                ? button('endMission', { missionId: mission._id }, 'End')
                : button('startMission', { missionId: mission._id }, 'Start')
            }
          </p>`,
      )}
      <p>
        ${missions.filter(({ status }) => status === 'SUBMITTED').length} wait for a manager.
        ${button('missMissionDeadline', {}, 'Let the 14:00 deadline pass')}
      </p>

      <h2>Meeting requests</h2>
      ${meetings.length === 0 ? 'No request is waiting.' : ''}
      ${meetings.map(
        ({ _id, userId, subject, roomId, date, requestedDate, slotStart, requestedSlot }) =>
          html`<p>
            ${nameOf(userId)}, ${subject ?? roomId.name}, ${(date ?? requestedDate).slice(0, 10)}
            ${slotStart ?? requestedSlot}:
            ${button('decideMeeting', { meetingId: _id, approved: true }, 'Approve')}
            ${button('decideMeeting', { meetingId: _id, approved: false }, 'Reject')}
          </p>`,
      )}
      <h2>Lunch</h2>
      ${
        lunch
          ? lunch.restaurantIds.map(
              ({ _id, name }) =>
                html`<p>
                  ${name}:
                  ${
                    lunch.restaurantArrivedIds.includes(_id)
                      ? 'has arrived'
                      : button('foodArrived', { restaurantId: _id }, 'Has arrived')
                  }
                </p>`,
            )
          : 'None today.'
      }

      <h2>At the doors</h2>
      ${tags.map(({ uid, label }) => html`<p>NFC tag, ${label}: <code>${uid}</code></p>`)}
      ${qrCodes.map(
        ({ workPlaceId, qrToken, label }) =>
          html`<p>QR code, ${label}: <code>velm-att:v1:${workPlaceId}:${qrToken}</code></p>`,
      )}

      <h2>Send a notification</h2>
      <form method="post" action="/_standin/actions/notify">
        <select name="userId" aria-label="Employee">
          ${choices}
        </select>
        <input name="title" placeholder="Title" required />
        <input name="body" placeholder="Text" />
        <button>Send</button>
      </form>

      <h2>Write in the chat</h2>
      <form method="post" action="/_standin/actions/say">
        <select name="fromUserId" aria-label="From">
          ${played}
        </select>
        <select name="toUserId" aria-label="To">
          ${choices}
        </select>
        <input name="text" placeholder="Message" required />
        <button>Send</button>
      </form>

      <h2>Desktop sign-in</h2>
      ${pairings.map(
        ({ code, deviceName, approvedBy }) =>
          html`<p>
            ${deviceName}: <code>${code}</code>
            ${approvedBy ? `approved by ${nameOf(approvedBy)}` : 'waiting for the phone'}
          </p>`,
      )}
      ${button('pairDesktop', {}, 'Show a new code')}
      <script>
        addEventListener('focus', () => document.activeElement?.value || location.reload());
      </script>
    </html>`.text;
}

/**
 * Makes a form of its own for each button, so that pressing one sends its values and no others.
 * With 'lock' and the values { userId: 'u1', locked: false } it posts userId=u1 and locked=false,
 * and the action turns that text back into a boolean with isYes. The action must be a key of
 * ACTIONS, or the post is answered with a 404.
 */
function button(action, values, label) {
  // An empty object gives no fields at all, and the action then uses its own defaults: pairDesktop
  // picks a device name. In the same way, ring gets no fromUserId from the page and chooses a
  // caller itself.
  const fields = Object.entries(values).map(
    ([name, value]) => html`<input type="hidden" name="${name}" value="${value}" />`,
  );
  // The button has no type attribute and therefore submits the form around it, without any script.
  return html`<form method="post" action="/_standin/actions/${action}">
    ${fields}<button>${label}</button>
  </form>`;
}
