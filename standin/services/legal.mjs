/*
 * Answers the requests about legal contracts, from the first brief through drafts and signature to
 * court. Handlers fetch a contract with contractOf, for its requester or the legal team, or with
 * contractOfTeam, for the team alone, and later edits go through change, which also sets
 * updatedAt. Uploaded files and voice briefs are kept apart from the contracts, by id, so an
 * answer with contracts doesn't carry them.
 */
import { randomUUID } from 'node:crypto';
import { findById, refuse } from '../http.mjs';
import { CONTRACTS, FILES } from '../legal/examples.mjs';
import { publicPerson } from '../organisation.mjs';

const TEAM_ROLES = ['admin', 'super_admin', 'legal', 'legal_admin', 'lawyer', 'ceo'];
/**
 * Which statuses may follow a status. closed has no entry, so its lookup gives undefined, which
 * the status handler refuses like a wrong step. draft_ready may go back to in_review, but
 * submitted can't jump to signed.
 */
const NEXT = {
  submitted: ['in_review'],
  in_review: ['draft_ready', 'revision_requested'],
  draft_ready: ['in_review', 'revision_requested', 'ready_to_sign'],
  revision_requested: ['in_review', 'draft_ready'],
  ready_to_sign: ['signed', 'litigating', 'in_review'],
  signed: ['closed', 'litigating'],
  litigating: ['closed'],
};
const COURT_LISTS = ['expenses', 'documents', 'filings', 'hearings', 'rulings'];
/**
 * Given for whichever recording is asked about; the audio itself isn't read.
 */
const TRANSCRIPT = 'فروشنده تحویل ماهانه را پذیرفته است، اما برای تأخیر جریمه‌ای در نظر نگرفته.';

export function initialState() {
  return {
    contracts: CONTRACTS,
    /** What lies behind versions and court items, by their ids. */
    files: FILES,
    /** The spoken briefs by their contracts. */
    recordings: {},
  };
}

export const routes = {
  /** @type {Answers<'listLegalContracts'>} */
  'GET /contracts': ({ user, state, query }) => ({
    data: state.legal.contracts
      .filter((contract) => isTheirs(user, contract))
      .slice(0, Number(query.limit) || undefined)
      .map((contract) => shown(state, contract)),
  }),

  /** @type {Answers<'createLegalContract'>} */
  'POST /contracts': ({ user, state, body }) => {
    const { briefAudioData, briefAudioFormat, ...request } = body;
    if (!request.title?.trim()) refuse(400, 'The title is missing');
    // The fields after the spread win over the body, so a new contract starts as submitted,
    // belongs to the sender and has no versions yet.
    const contract = {
      _id: randomUUID(),
      ...request,
      status: 'submitted',
      requesterId: user._id,
      createdAt: now(),
      updatedAt: now(),
      versions: [],
      feedbacks: [],
    };
    state.legal.contracts.unshift(contract);
    if (briefAudioData) {
      state.legal.recordings[contract._id] = { data: briefAudioData, format: briefAudioFormat };
    }
    return { data: shown(state, contract) };
  },

  /** @type {Answers<'getLegalContract'>} */
  'GET /contracts/:id': (call) => ({ data: shown(call.state, contractOf(call)) }),

  /** @type {Answers<'setLegalContractStatus'>} */
  'POST /contracts/:id/status': (call) => {
    const contract = contractOfTeam(call);
    const { status } = call.body;
    if (!NEXT[contract.status]?.includes(status)) {
      refuse(409, `A request that is ${contract.status} can't become ${status}`, {
        messageFa: 'وضعیت این درخواست عوض شده است.',
      });
    }
    return change(contract, { status });
  },

  /** @type {Answers<'addLegalContractVersion'>} */
  'POST /contracts/:id/versions': (call) => {
    const contract = contractOfTeam(call);
    const { fileData, ...version } = call.body;
    if (!fileData) refuse(400, 'The file is missing');
    // One id for both the version and its file, which is how the file is found again. With two
    // versions stored, the new one gets number 3.
    const _id = randomUUID();
    call.state.legal.files[_id] = fileData;
    const { versions } = contract;
    return change(contract, {
      versions: [...versions, { _id, ...version, version: versions.length + 1, uploadedAt: now() }],
    });
  },

  /** @type {Answers<'getLegalContractVersionFile'>} */
  'GET /contracts/:id/versions/:version/file': (call) => {
    // Goes through the contract, so whoever may not see it can't reach its files here either.
    const { _id } = findById(contractOf(call).versions, call.params.version, 'Version');
    return { data: { fileData: call.state.legal.files[_id] } };
  },

  /** @type {Answers<'addLegalContractFeedback'>} */
  'POST /contracts/:id/feedback': (call) => {
    const contract = contractOf(call);
    // The name and time come last, so the body can't set them.
    const feedback = { _id: randomUUID(), ...call.body, byName: call.user.name, at: now() };
    return change(contract, { feedbacks: [...contract.feedbacks, feedback] });
  },

  /** @type {Answers<'updateLegalCourt'>} */
  'PUT /contracts/:id/court': (call) => {
    const contract = contractOfTeam(call);
    // Merges one level deep: a field left out stays, while a list that is sent replaces the old
    // one.
    return change(contract, { court: { ...contract.court, ...call.body } });
  },

  /** @type {Answers<'addLegalCourtItem'>} */
  'POST /contracts/:id/court/:list': (call) => {
    const contract = contractOfTeam(call);
    const { list } = call.params;
    // The name becomes a key of court, so others are turned away before anything is written.
    if (!COURT_LISTS.includes(list)) refuse(404, 'No such list');
    const { fileData, ...item } = call.body;
    const _id = randomUUID();
    if (fileData) call.state.legal.files[_id] = fileData;
    const { court = {} } = contract;
    return change(contract, {
      court: { ...court, [list]: [...(court[list] ?? []), { _id, ...item }] },
    });
  },

  /** @type {Answers<'transcribeLegalBrief'>} */
  'POST /contracts/:id/transcribe': (call) => {
    const contract = contractOfTeam(call);
    if (!call.state.legal.recordings[contract._id]) {
      refuse(400, 'No voice brief', { messageFa: 'این درخواست ویس ندارد.' });
    }
    return change(contract, { briefTranscript: TRANSCRIPT });
  },
};

const now = () => new Date().toISOString();

const isOnTeam = ({ role }) => TEAM_ROLES.includes(role);
const isTheirs = (user, { requesterId }) => isOnTeam(user) || requesterId === user._id;

function contractOf({ user, state, params }) {
  const contract = findById(state.legal.contracts, params.id, 'Contract');
  // Answers 404 rather than 403, so as not to tell that such a contract exists.
  if (!isTheirs(user, contract)) refuse(404, 'Contract not found');
  return contract;
}

function contractOfTeam(call) {
  // Asked before the lookup, so others get the 403 whether or not the contract exists.
  if (!isOnTeam(call.user)) refuse(403, 'Only the legal team may do this');
  return contractOf(call);
}

/**
 * Writes into the stored contract itself; the handlers hand over just the fields that change.
 */
function change(contract, values) {
  Object.assign(contract, values, { updatedAt: now() });
  return { success: true };
}

const shown = (state, contract) => ({
  ...contract,
  requesterName: publicPerson(state, contract.requesterId)?.name,
});
