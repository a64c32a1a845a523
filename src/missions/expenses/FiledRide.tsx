/*
 * Draws one filed ride: amount and status on top, then its details, its receipts and either the
 * controls for a decision or the note left by the reviewer. Typed words go into the component's
 * own state and also into the notes map of the caller, which is where the decision handler finds
 * them. A press on approve or reject therefore passes on just the ride's id and the action.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatNumber } from '../../core/amounts';
import { AppText } from '../../core/AppText';
import { Button } from '../../core/Button';
import { FPill } from '../../core/cards';
import { DecisionButtons } from '../../core/DecisionButtons';
import { FormField } from '../../core/FormField';
import { useTranslation, type TextKey } from '../../core/i18n';
import { ownWords } from '../../core/ownWords';
import { Row } from '../../core/Row';
import { directionOf, fromLeft } from '../../core/twoScripts';
import { colors, spacing, typography } from '../../core/theme';
import type { TaxiExpense, TaxiExpenseReview } from '../../gateway/endpoints/missionExpenses';
import { openAddress } from '../../platform/linking';
import { expenseImageUrls } from './expenseRows';

/**
 * Keyed by plain strings because the status comes from the server; one that isn't listed gets the
 * secondary label colour instead.
 */
const STATUS_COLORS: Record<string, string> = {
  pending: colors.systemOrange,
  approved: colors.systemGreen,
  rejected: colors.systemRed,
};

interface FiledRideProps {
  expense: TaxiExpense;
  /** Stands below another ride. */
  divided: boolean;
  canReview: boolean;
  busy: boolean;
  /**
   * Shared with the caller and changed in place, so writing to it redraws nothing by itself.
   */
  notes: Map<string, string>;
  onReview: (expenseId: string, action: TaxiExpenseReview['action']) => void;
}

/**
 * The note field and the buttons appear just for a reviewer while the ride is pending. In other
 * cases the stored review note is shown, if there is one.
 */
export function FiledRide({ expense, divided, canReview, busy, notes, onReview }: FiledRideProps) {
  const { t, i18n } = useTranslation();
  // The default stands in for a missing amount, which then reads as zero.
  const { _id, amount = 0, reviewNote } = expense;
  // An empty status counts as pending as well, not just a missing one.
  const status = expense.status || 'pending';
  // Here, since typing in a list of many rides draws only this one.
  const [note, setNote] = useState(notes.get(_id) ?? '');
  // Both writes are needed: the state makes the field show the text, and the map keeps it for the
  // decision and for the next time this ride is mounted, when the state starts from it.
  const keepNote = (text: string) => {
    setNote(text);
    notes.set(_id, text);
  };

  return (
    <View style={[styles.ride, divided && styles.divided]}>
      <Row style={styles.head}>
        <AppText style={styles.amount}>
          {`${t('missionDetail.taxiReviewAmount')} ${formatNumber(amount)} ${t('missionDetail.tomanUnit')}`}
        </AppText>
        <FPill
          label={i18n.tValue('missionDetail.', `taxiStatus_${status}`, status)}
          color={STATUS_COLORS[status] ?? colors.secondaryLabel}
        />
      </Row>
      <Words expense={expense} />
      <Receipts urls={expenseImageUrls(expense)} />
      {canReview && status === 'pending' ? (
        <>
          <FormField
            hideLabel
            label={t('missionDetail.taxiReviewNotePlaceholder')}
            placeholder={t('missionDetail.taxiReviewNotePlaceholder')}
            value={note}
            onChange={keepNote}
          />
          <DecisionButtons
            disabled={busy}
            onApprove={() => onReview(_id, 'approved')}
            onReject={() => onReview(_id, 'rejected')}
          />
        </>
      ) : reviewNote ? (
        <AppText style={styles.reviewNote}>{ownWords(reviewNote)}</AppText>
      ) : null}
    </View>
  );
}

/**
 * The details of the ride, one line each; a detail without a value leaves no line and no label
 * behind.
 */
function Words({ expense }: { expense: TaxiExpense }) {
  const { t, i18n } = useTranslation();
  const { expenseDate, transportMode, origin, destination, driverName, driverNationalId } = expense;
  // The email steps in when the name is missing or empty; with neither, the line about the
  // submitter is left out.
  const submitter = expense.submittedBy?.name || expense.submittedBy?.email;
  // Empty places are dropped before joining, so a ride with just an origin shows no arrow. "A" and
  // "B" become "A ← B" here, and the route line below turns that into "A → B" when the text runs
  // from the left.
  const route = ownWords([origin, destination].filter(Boolean).join(' ← '));
  // Called as a plain function that returns an element or null. Values must arrive as strings,
  // hence the empty string wherever a detail is missing.
  const line = (label: TextKey, value: string) =>
    value ? <AppText style={styles.words}>{`${t(label)}: ${value}`}</AppText> : null;
  // The date is cut to its first ten characters, which drops a time that follows the day. The
  // driver's national code hangs on the name: without a name it isn't shown.
  return (
    <View>
      {line('missionDetail.taxiExpenseDate', expenseDate ? fromLeft(expenseDate.slice(0, 10)) : '')}
      {line(
        'missionDetail.taxiExpenseTransportMode',
        transportMode
          ? i18n.tValue('missionDetail.', `taxiTransport_${transportMode}`, ownWords(transportMode))
          : '',
      )}
      {line(
        'missionDetail.taxiExpenseRoute',
        // English places are read from the left, in whichever language the app is.
        directionOf(route, i18n.dir()) === 'ltr' ? route.replace('←', '→') : route,
      )}
      {line(
        'missionDetail.taxiExpenseDriverName',
        driverName ? ownWords(driverName) + (driverNationalId ? ` (${driverNationalId})` : '') : '',
      )}
      {expense.note ? <AppText style={styles.words}>{ownWords(expense.note)}</AppText> : null}
      {submitter ? (
        <AppText style={styles.words}>
          {t('missionDetail.taxiReviewSubmittedBy', { name: submitter })}
        </AppText>
      ) : null}
    </View>
  );
}

/**
 * A single receipt gets a label without a number; three are labelled 1 to 3, in the order of the
 * list.
 */
function Receipts({ urls }: { urls: readonly string[] }) {
  const { t } = useTranslation();
  return (
    <Row style={styles.receipts}>
      {urls.map((url, index) => (
        <Button
          key={url}
          kind="plain"
          accent={colors.systemBlue}
          icon="receipt-outline"
          label={
            urls.length === 1
              ? t('missionDetail.taxiReviewViewReceipt')
              : t('missionDetail.taxiReviewViewReceiptN', { n: index + 1 })
          }
          onPress={() => openReceipt(url)}
        />
      ))}
    </Row>
  );
}

/** Another employee's app has sent the address, so nothing but a web page is opened. */
function openReceipt(url: string): void {
  if (/^https?:\/\//i.test(url)) openAddress(url).catch(() => {});
}

const styles = StyleSheet.create({
  ride: { gap: spacing.sm },
  divided: { paddingTop: spacing.md, borderTopWidth: 1, borderTopColor: colors.separatorOpaque },
  head: { flexWrap: 'wrap', justifyContent: 'space-between', gap: spacing.xs },
  amount: { ...typography.callout, fontWeight: '700' },
  words: { ...typography.footnote, color: colors.secondaryLabel },
  // The buttons bring their own space, and their icons stand in line with the text.
  receipts: { flexWrap: 'wrap', marginHorizontal: -20 },
  reviewNote: { ...typography.caption1, color: colors.tertiaryLabel },
});
