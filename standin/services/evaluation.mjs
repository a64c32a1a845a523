/*
 * Serves evaluation campaigns in which employees score one another or a manager scores their
 * staff. A campaign holds its sections of questions, its tasks (who reviews whom) and the
 * responses sent so far. No task stores whether it is done: that is worked out by matching it to a
 * response with isSameReview. Reading a form and submitting one both pass through findTask first,
 * which ties the request to a task of the signed-in user.
 */
import { publicPerson } from '../organisation.mjs';
import { findById, refuse } from '../http.mjs';

const question = (code, text) => ({ code, text });

/**
 * The examples cover both outcomes: emp-sara has three tasks and one stored response, about
 * emp-ali in group-office, so her task list shows doneCount 1 and totalCount 3.
 */
export function initialState() {
  return {
    campaigns: [
      {
        _id: 'campaign-autumn',
        title: 'ارزشیابی پاییز ۱۴۰۵',
        sections: {
          peer: {
            title: 'همکاری در تیم',
            guideText: 'به هر سؤال از ۱ (ضعیف) تا ۱۰ (عالی) امتیاز دهید.',
            questions: [
              question('P1', 'کار خود را به‌موقع تحویل می‌دهد.'),
              question('P2', 'در کارهای گروهی به دیگران کمک می‌کند.'),
              question('P3', 'در گفت‌وگو با همکاران محترمانه رفتار می‌کند.'),
            ],
          },
          manager: {
            title: 'نظر مدیر',
            questions: [
              question('M1', 'به هدف‌های این فصل رسیده است.'),
              question('M2', 'مسئولیت کار خود را می‌پذیرد.'),
            ],
          },
        },
        tasks: [
          taskOf('emp-sara', 'emp-kaveh', { groupId: 'group-office' }),
          taskOf('emp-sara', 'emp-ali', { groupId: 'group-office' }),
          taskOf('emp-sara', 'emp-pouya'),
          taskOf('emp-hossein', 'emp-sara', { kind: 'manager', sectionKey: 'manager' }),
          taskOf('emp-hossein', 'emp-amir', { kind: 'manager', sectionKey: 'manager' }),
        ],
        responses: [
          {
            userId: 'emp-sara',
            subjectUserId: 'emp-ali',
            sectionKey: 'peer',
            groupId: 'group-office',
            answers: [
              { questionCode: 'P1', score: 8, cannotEvaluate: false },
              { questionCode: 'P2', score: null, cannotEvaluate: true },
              { questionCode: 'P3', score: 10, cannotEvaluate: false },
            ],
          },
        ],
      },
    ],
  };
}

/**
 * Without options this makes a peer review outside any group. The empty groupId counts as equal to
 * a missing one in isSameReview.
 */
function taskOf(userId, subjectUserId, { kind = 'peer', sectionKey = 'peer', groupId = '' } = {}) {
  return { userId, subjectUserId, kind, sectionKey, groupId };
}

export const routes = {
  /** @type {Answers<'getEvaluationMyTasks'>} */
  'GET /my/tasks': ({ user, state }) => ({
    data: state.evaluation.campaigns
      .map(({ _id, title, tasks, responses }) => {
        // A campaign in which the user reviews nobody ends up with an empty list here, and the
        // last filter drops it from the answer.
        const own = tasks
          .filter(({ userId }) => userId === user._id)
          .map((task) => ({
            ...task,
            subject: publicPerson(state, task.subjectUserId),
            done: responses.some((response) => isSameReview(response, task)),
          }));
        const doneCount = own.filter(({ done }) => done).length;
        return { campaign: { id: _id, title }, doneCount, totalCount: own.length, tasks: own };
      })
      .filter(({ tasks }) => tasks.length > 0),
  }),

  /** @type {Answers<'getEvaluationForm'>} */
  'GET /campaigns/:id/form': ({ user, state, params, query }) => {
    const { campaign, task } = findTask(state, user, params.id, query);
    return {
      data: {
        subject: publicPerson(state, task.subjectUserId),
        section: campaign.sections[task.sectionKey],
        response: campaign.responses.find((response) => isSameReview(response, task)) ?? null,
      },
    };
  },

  /** @type {Answers<'submitEvaluationResponse'>} */
  'PUT /campaigns/:id/responses': ({ user, state, params, body }) => {
    const { campaign, task } = findTask(state, user, params.id, body);
    // A response is final: no route here changes or removes one, so a second submission of the
    // same review gets a 409. The steps below count on refuse not returning.
    if (campaign.responses.some((response) => isSameReview(response, task))) {
      refuse(409, 'This form was submitted before', { code: 'EVALUATION_RESPONSE_LOCKED' });
    }
    const { questions } = campaign.sections[task.sectionKey];
    // The two fields have to agree: score is null exactly when cannotEvaluate is true. So score 8
    // with false passes, null with true passes, and null with false leaves the question
    // unanswered.
    const isAnswered = ({ code }) =>
      body.answers.some(
        ({ questionCode, score, cannotEvaluate }) =>
          questionCode === code && cannotEvaluate === (score === null),
      );
    if (!questions.every(isAnswered)) refuse(400, 'Some questions have no answer');
    // The identity of the review comes from the stored task and not from the body, so the response
    // is sure to match that task in isSameReview later.
    const { userId, subjectUserId, sectionKey, groupId } = task;
    const response = { userId, subjectUserId, sectionKey, groupId, answers: body.answers };
    campaign.responses.push(response);
    return { data: response };
  },
};

/**
 * The key of a review, shared by tasks, responses and requests. An absent groupId equals an empty
 * one; kind is not part of the key.
 */
const isSameReview = (one, other) =>
  ['userId', 'subjectUserId', 'sectionKey'].every((field) => one[field] === other[field]) &&
  (one.groupId || '') === (other.groupId || '');

/**
 * Takes the last argument from a query or a body alike. The reviewer is always the signed-in user,
 * so asking for somebody else's task finds nothing and ends in a 403.
 */
function findTask(state, user, campaignId, { subjectUserId, sectionKey, groupId = '' }) {
  const campaign = findById(state.evaluation.campaigns, campaignId, 'Campaign');
  const wanted = { userId: user._id, subjectUserId, sectionKey, groupId };
  const task = campaign.tasks.find((one) => isSameReview(one, wanted));
  return { campaign, task: task ?? refuse(403, 'This review is not yours') };
}
