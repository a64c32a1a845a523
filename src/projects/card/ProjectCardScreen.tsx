/*
 * Shows one card under a header, with tabs for its overview, its workflow and its comments.
 * useCard supplies the loaded card, the form of the overview, the export block with its own change
 * and retry, and inTurn for the requests of the comments. The code here hands these on to the tabs
 * and itself keeps only which tab is open. The header stands outside LoadedPart, so the title and
 * the banner of a failed export change do not depend on what that shows.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { failureText } from '../../core/failureText';
import { useTranslation } from '../../core/i18n';
import { LoadedPart, pullToRefresh } from '../../core/LoadedPart';
import type { MainRoutes, ScreenProps } from '../../core/navigation/MainRoutes';
import { ownWords } from '../../core/ownWords';
import { ScreenLead } from '../../core/ScreenLead';
import { ScreenScrollLayout, useContentPadding } from '../../core/ScreenScrollLayout';
import { SegmentTabs } from '../../core/SegmentTabs';
import { SoftBanner } from '../../core/SoftBanner';
import { colors, spacing } from '../../core/theme';
import { PM_ACCENT } from '../look';
import { CardComments } from './CardComments';
import { CardOverview } from './CardOverview';
import { ExportCardFields } from './ExportCardFields';
import { ExportStageStepper } from './ExportStageStepper';
import { useCard } from './useCard';

/**
 * The ids decide which part Card renders, and 'workflow' is left out of the tabs for a card that
 * is no export. Because of as const, Tab is the union of these ids: a new entry widens it, but
 * still needs its own branch in Card.
 */
const TABS = [
  { id: 'overview', title: 'projects.tabOverview', icon: 'document-text-outline' },
  { id: 'workflow', title: 'projects.tabWorkflow', icon: 'git-branch-outline' },
  { id: 'activity', title: 'projects.tabActivity', icon: 'chatbubble-ellipses-outline' },
] as const;

type Tab = (typeof TABS)[number]['id'];

/** Another card, for instance of a pressed notification, begins anew. */
export const ProjectCardScreen = ({ route: { params } }: ScreenProps<'ProjectCard'>) => (
  <Card key={params.cardId} {...params} />
);

/**
 * Kept apart from the screen so that a new cardId remounts it by its key. The open tab and a
 * half-written comment then start afresh instead of being carried over to the other card.
 */
function Card(route: MainRoutes['ProjectCard']) {
  const { t } = useTranslation();
  const contentPadding = useContentPadding();
  const card = useCard(route);
  // The two kinds of edits take different ways: the overview's form waits for the button and
  // card.save, while an edit in the workflow goes to exported.change as it is made. There is no
  // button to press again for the latter, so the banner offers exported.retry.
  const { loaded, form, exported } = card;
  const [tab, setTab] = useState<Tab>('overview');
  // The title follows the draft while it is typed; a blank one gives way to the loaded title, and
  // that to a general word. The overview and the workflow unmount when their tab is left, but
  // their values are held by useCard. The comments keep their draft themselves, so they are only
  // hidden.
  return (
    <ScreenScrollLayout
      header={
        <>
          <ScreenLead
            title={
              ownWords(form.draft.title.trim() || loaded.data?.card.title) || t('projects.card')
            }
            subtitle={t('projects.cardSubtitle')}
            // It stands above the card for good, and the whole title in its field.
            oneLine
            accent={PM_ACCENT}
            showBack
          />
          {/* In sight wherever the field stands that it is about. */}
          {exported.failure === undefined ? null : (
            <View style={styles.failure}>
              <SoftBanner
                urgent
                icon="alert-circle-outline"
                color={colors.systemRed}
                text={failureText(exported.failure, t('common.error'))}
                action={{ label: t('common.retry'), onPress: exported.retry }}
              />
            </View>
          )}
        </>
      }
      contentContainerStyle={contentPadding}
      refreshControl={pullToRefresh(loaded, PM_ACCENT)}
      keyboardAvoiding
      keyboardShouldPersistTaps="handled"
    >
      <LoadedPart loaded={loaded} accent={PM_ACCENT} failed={t('projects.loadError')}>
        {({ card: stored, comments, lists, isExport, stageKey }) => (
          <View style={styles.content}>
            {isExport ? <ExportStageStepper lists={lists} currentStageKey={stageKey} /> : null}
            <SegmentTabs
              tabs={TABS.filter(({ id }) => isExport || id !== 'workflow').map(
                ({ title, ...one }) => ({
                  ...one,
                  label: t(title),
                }),
              )}
              active={tab}
              onChange={setTab}
              accent={PM_ACCENT}
            />
            {tab === 'overview' ? (
              <CardOverview
                form={form}
                members={card.members}
                assignees={stored.assignees}
                saving={card.saving}
                onSave={() => void card.save()}
              />
            ) : null}
            {tab === 'workflow' ? (
              <ExportCardFields
                exportData={exported.block}
                listStageKey={stageKey}
                users={card.members}
                onChange={exported.change}
              />
            ) : null}
            {/* Always there, so that it keeps what was typed. */}
            <CardComments
              visible={tab === 'activity'}
              cardId={route.cardId}
              comments={comments}
              stored={card.stored}
              inTurn={card.inTurn}
              onAdded={card.addComment}
            />
          </View>
        )}
      </LoadedPart>
    </ScreenScrollLayout>
  );
}

const styles = StyleSheet.create({
  failure: { paddingBottom: spacing.sm },
  content: { gap: spacing.md, paddingTop: spacing.md },
});
