import { delivery } from '../../core/delivery';
import { answered, isRefusal } from '../../gateway/failures';

/**
 * Sends what one press asks for. Where the answer is lost, `hasArrived` looks before it counts as
 * failed, and then there is nothing to give.
 */
export async function sendOnce<Answer extends object>(
  send: () => Promise<Answer>,
  hasArrived: () => Promise<boolean>,
): Promise<Partial<Answer>> {
  let answer: Partial<Answer> = {};
  await delivery()(async () => {
    answer = await answered(send());
  }, hasArrived);
  return answer;
}

/** The same for a removal, which also counts as done where a colleague was faster. */
export async function removeOnce(remove: () => Promise<object>, isGone: () => Promise<boolean>) {
  try {
    await sendOnce(remove, isGone);
  } catch (failure) {
    if (!isRefusal(failure) || !(await isGone().catch(() => false))) throw failure;
  }
}

/** Whether a record says all that was sent; what is missing counts as empty. */
export const holds = (record: unknown, sent: unknown): boolean =>
  typeof sent === 'object' && sent
    ? Object.entries(sent).every(([name, value]) =>
        holds((record as Record<string, unknown> | null | undefined)?.[name], value),
      )
    : String(record ?? '') === String(sent ?? '');
