import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Row } from '../core/Row';
import { AppText } from '../core/AppText';
import { FCard, FEmpty, FPill, FSection } from '../core/cards';
import { failureText } from '../core/failureText';
import { useTranslation } from '../core/i18n';
import { ScreenScrollLayout, useContentPadding } from '../core/ScreenScrollLayout';
import { colors, spacing, typography } from '../core/theme';
import { toastError, toastSuccess } from '../core/toast';
import { useLoad } from '../core/useLoad';
import { api } from '../gateway/api';
import type { BugReport } from '../gateway/endpoints/bugReports';
import { RefreshControl } from '../platform/RefreshControl';
import { getInstalledAppVersion } from '../updates/appInfo';
import { draftProblem, EMPTY_DRAFT, reportCaption, statusOf } from './bugReports';
import { FormToggle, ReportForm } from './ReportForm';

/** A list that can't be had shows as an empty one: the form above it is what people came for. */
const readReports = () =>
  api.getBugReportsMy().then(
    ({ data }) => (Array.isArray(data) ? data : []),
    () => [],
  );

export function BugReportScreen() {
  const { t } = useTranslation();
  const contentPadding = useContentPadding();
  const {
    data: reports = [],
    loading,
    refreshing,
    refresh,
    reload,
  } = useLoad(readReports, {
    once: true,
  });
  const [formShown, setFormShown] = useState(true);
  const [draft, setDraft] = useState(EMPTY_DRAFT);
  const [busy, setBusy] = useState(false);

  const submit = async () => {
    const problem = draftProblem(draft);
    if (problem) {
      toastError(t(problem));
      return;
    }
    setBusy(true);
    try {
      await api.createBugReport({
        title: draft.title.trim(),
        description: draft.description.trim(),
        category: draft.category,
        appVersion: getInstalledAppVersion(),
        platform: 'android',
      });
      setDraft(EMPTY_DRAFT);
      setFormShown(false);
      await reload();
      toastSuccess(t('bugReport.submitSuccess'));
    } catch (failure) {
      toastError(failureText(failure, t('bugReport.submitError')));
    } finally {
      setBusy(false);
    }
  };

  return (
    <ScreenScrollLayout
      keyboardAvoiding
      keyboardShouldPersistTaps="handled"
      lead={{
        title: t('bugReport.title'),
        subtitle: t('bugReport.subtitle'),
        icon: 'bug-outline',
        accent: colors.systemOrange,
      }}
      contentContainerStyle={contentPadding}
      refreshControl={
        <RefreshControl
          refreshing={refreshing}
          onRefresh={() => void refresh()}
          tintColor={colors.systemOrange}
        />
      }
    >
      <FormToggle shown={formShown} onPress={() => setFormShown(!formShown)} />
      {formShown ? (
        <ReportForm
          draft={draft}
          busy={busy}
          onChange={(change) => setDraft((before) => ({ ...before, ...change }))}
          onSubmit={() => void submit()}
        />
      ) : null}

      <FSection title={t('bugReport.myReports')} />
      {loading ? (
        <ActivityIndicator
          color={colors.systemOrange}
          accessibilityLabel={t('common.loading')}
          style={styles.waiting}
        />
      ) : reports.length === 0 ? (
        <FCard>
          <FEmpty
            icon="document-text-outline"
            accent={colors.systemOrange}
            label={t('bugReport.empty')}
          />
        </FCard>
      ) : (
        <View style={styles.reports}>
          {reports.map((report) => (
            <ReportCard key={report._id} report={report} />
          ))}
        </View>
      )}
    </ScreenScrollLayout>
  );
}

function ReportCard({ report }: { report: BugReport }) {
  const { t, i18n } = useTranslation();
  const status = statusOf(report);
  return (
    <FCard style={styles.report}>
      <Row style={styles.heading}>
        <AppText numberOfLines={2} style={styles.title}>
          {report.title}
        </AppText>
        <FPill label={t(status.label)} color={status.color} />
      </Row>
      <AppText style={styles.caption}>{reportCaption(report, i18n)}</AppText>
      <AppText style={styles.description}>{report.description}</AppText>
    </FCard>
  );
}

const styles = StyleSheet.create({
  waiting: { padding: spacing.lg },
  reports: { gap: 12 },
  report: { gap: 4 },
  heading: { alignItems: 'flex-start', gap: spacing.xs },
  title: { ...typography.callout, flex: 1, fontWeight: '600' },
  caption: { ...typography.footnote, color: colors.tertiaryLabel },
  description: { ...typography.subhead, color: colors.secondaryLabel },
});
