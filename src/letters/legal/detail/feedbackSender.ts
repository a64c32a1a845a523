import { delivery } from '../../../core/delivery';
import { listOf } from '../../../core/listOf';
import { api } from '../../../gateway/api';
import type { ContractFeedback, FeedbackType } from '../../../gateway/endpoints/legal';
import { answered } from '../../../gateway/failures';

interface Attempt {
  /** How often the same was said before it. */
  known: number;
  deliver: ReturnType<typeof delivery>;
}

/** Adds feedback to a contract request, each once: where an answer was lost, it is looked for. */
export function feedbackSender(id: string) {
  const unsettled = new Map<string, Attempt>();
  return async (
    feedback: { type: FeedbackType; text: string },
    before: readonly ContractFeedback[],
  ): Promise<void> => {
    const { type, text } = feedback;
    const countIn = (feedbacks: readonly ContractFeedback[]) =>
      feedbacks.filter((one) => one.type === type && one.text === text).length;
    const name = `${type} ${text}`;
    const attempt = unsettled.get(name) ?? { known: countIn(before), deliver: delivery() };
    unsettled.set(name, attempt);
    await attempt.deliver(
      () => answered(api.addLegalContractFeedback(id, feedback)),
      async () => {
        const { data } = await answered(api.getLegalContract(id));
        return countIn(listOf(data?.feedbacks)) > attempt.known;
      },
    );
    unsettled.delete(name);
  };
}
