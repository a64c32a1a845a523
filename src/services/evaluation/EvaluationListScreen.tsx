/*
 * Lists the review campaigns as cards, each with its progress and a row for every colleague to
 * review. The tasks are loaded from the gateway and tied to the evaluation event, which the form
 * emits after a successful submission. Pressing a row hands the task up to the screen, which adds
 * the campaign's id and opens the form.
 */
import { StyleSheet } from 'react-native';
import { ActionRow } from '../../core/ActionRow';
import { AppText } from '../../core/AppText';
import { useNavigationDirection } from '../../core/direction';
import { AppEvent } from '../../core/events';
import { useTranslation } from '../../core/i18n';
import { joinFacts } from '../../core/joinFacts';
import { listOf } from '../../core/listOf';
import { ListScreen } from '../../core/ListScreen';
import type { ScreenProps } from '../../core/navigation/MainRoutes';
import { ownWords } from '../../core/ownWords';
import { RowCard } from '../../core/RowCard';
import { colors, spacing, typography } from '../../core/theme';
import { useLoad } from '../../core/useLoad';
import { api } from '../../gateway/api';
import type { EvaluationCampaignTasks, EvaluationTask } from '../../gateway/endpoints/evaluation';
import { Icon } from '../../platform/Icon';

/** The colleagues whom the employee is to review, by campaign. */
export function EvaluationListScreen({ navigation }: ScreenProps<'Evaluation'>) {
  const { t } = useTranslation();
  // A response without data gives an empty list, so the screen shows its empty label rather than
  // failing. The event is what brings the counts and marks up to date after a review has been
  // sent.
  const campaigns = useLoad(async () => listOf((await api.getEvaluationMyTasks()).data), {
    events: [AppEvent.EVALUATION],
  });
  return (
    <ListScreen
      lead={{
        title: t('evaluation.title'),
        subtitle: t('evaluation.listSubtitle'),
        icon: 'clipboard-outline',
        accent: colors.systemBlue,
      }}
      list={campaigns}
      keyOf={({ campaign }) => String(campaign?.id)}
      row={(entry) => (
        <CampaignCard
          entry={entry}
          onOpen={({ sectionKey, subjectUserId, groupId }) =>
            navigation.navigate('EvaluationFill', {
              campaignId: String(entry.campaign?.id),
              sectionKey,
              subjectUserId,
              groupId: groupId ?? '',
            })
          }
        />
      )}
      empty={{ label: t('evaluation.emptyTasks') }}
    />
  );
}

interface CampaignCardProps {
  entry: EvaluationCampaignTasks;
  /**
   * Gets the task alone; the campaign's id is added by the screen, which also turns a missing
   * groupId into ''.
   */
  onOpen: (task: EvaluationTask) => void;
}

function CampaignCard({ entry, onOpen }: CampaignCardProps) {
  const { t } = useTranslation();
  const { navChevronName } = useNavigationDirection();
  // The counts come from the gateway and aren't derived from the tasks, so the progress line and
  // the marks on the rows are two separate facts. A missing count reads as 0.
  const { campaign, doneCount, totalCount, tasks } = entry;
  return (
    <RowCard>
      <AppText accessibilityRole="header" style={styles.title}>
        {ownWords(campaign?.title)}
      </AppText>
      <AppText style={styles.progress}>
        {t('evaluation.progress', { done: doneCount ?? 0, total: totalCount ?? 0 })}
      </AppText>
      {listOf(tasks).map((task, index) => {
        // Without a name, or with an empty one, the colleague's id stands in, so the row still has
        // a title.
        const name = task.subject?.name || task.subjectUserId;
        // A task that isn't 'manager' is shown as a peer review. An unfinished one passes a falsy
        // second fact instead of the word for done.
        const detail = joinFacts(
          t(task.kind === 'manager' ? 'evaluation.kindManager' : 'evaluation.kindPeer'),
          task.done && t('evaluation.done'),
        );
        // Finished tasks stay pressable, because the form can show a response that was already
        // sent. Only the icon tells them apart: a green check mark for done, a paler and smaller
        // chevron for the rest.
        return (
          <ActionRow
            key={index}
            divided
            icon="person-outline"
            color={colors.systemBlue}
            title={ownWords(name)}
            detail={detail}
            onPress={() => onOpen(task)}
          >
            <Icon
              name={task.done ? 'checkmark-circle' : navChevronName}
              size={task.done ? 22 : 18}
              color={task.done ? colors.systemGreen : colors.tertiaryLabel}
            />
          </ActionRow>
        );
      })}
    </RowCard>
  );
}

const styles = StyleSheet.create({
  title: {
    ...typography.headline,
    paddingTop: spacing.md,
    paddingHorizontal: spacing.cellPaddingHorizontal,
    fontWeight: '700',
  },
  progress: {
    ...typography.footnote,
    paddingBottom: spacing.sm,
    paddingHorizontal: spacing.cellPaddingHorizontal,
    color: colors.secondaryLabel,
  },
});
