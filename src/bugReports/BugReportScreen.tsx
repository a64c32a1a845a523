import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SideBySide } from '../core/SideBySide';
import { ownWords } from '../core/ownWords';
import { AppText } from '../core/AppText';
import { FCard, FEmpty, FPill, FSection } from '../core/cards';
import { useTranslation } from '../core/i18n';
import { ScreenScrollLayout, useContentPadding } from '../core/ScreenScrollLayout';
import { colors, spacing, typography } from '../core/theme';
import { listOf } from '../core/listOf';
import { LoadedPart, pullToRefresh } from '../core/LoadedPart';
import { added } from '../core/proofs';
import { useLastingDraft } from '../core/useLastingDraft';
import { useLoad } from '../core/useLoad';
import { useWrite } from '../core/useWrite';
import { api } from '../gateway/api';
import type { BugReport, NewBugReport } from '../gateway/endpoints/bugReports';
import { getInstalledAppVersion } from '../updates/appInfo';
import { EMPTY_DRAFT, problemsOf, reportCaption, statusOf } from './bugReports';
import { FormToggle, ReportForm } from './ReportForm';

const readReports = async () => listOf((await api.getBugReportsMy()).data);

export function BugReportScreen() {
  const { t } = useTranslation();
  const contentPadding = useContentPadding();
  const reports = useLoad(readReports, { once: true });
  const [formShown, setFormShown] = useState(true);
  const form = useLastingDraft('bug report', EMPTY_DRAFT, problemsOf);
  const { write, busy } = useWrite('bug reports', reports);

  const submit = async () => {
    if (!form.check()) return;
    const { title, description, category } = form.draft;
    const report: NewBugReport = {
      title: title.trim(),
      description: description.trim(),
      category,
      appVersion: getInstalledAppVersion(),
      platform: 'android',
    };
    const isFiled = await write({
      tries: form.tries,
      request: () => api.createBugReport(report),
      proof: added(
        (sent) => sent,
        report,
        (kept, typed) => kept.title === typed.title && kept.description === typed.description,
      ),
      done: t('bugReport.submitSuccess'),
      failed: t('bugReport.submitError'),
    });
    if (!isFiled) return;
    form.reset();
    setFormShown(false);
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
      refreshControl={pullToRefresh(reports, colors.systemOrange)}
    >
      <FormToggle shown={formShown} onPress={() => setFormShown(!formShown)} />
      {formShown ? <ReportForm form={form} busy={busy} onSubmit={() => void submit()} /> : null}

      <FSection title={t('bugReport.myReports')} />
      <LoadedPart loaded={reports} accent={colors.systemOrange}>
        {(sent) =>
          sent.length === 0 ? (
            <FCard>
              <FEmpty
                icon="document-text-outline"
                accent={colors.systemOrange}
                label={t('bugReport.empty')}
              />
            </FCard>
          ) : (
            <View style={styles.reports}>
              {sent.map((report) => (
                <ReportCard key={report._id} report={report} />
              ))}
            </View>
          )
        }
      </LoadedPart>
    </ScreenScrollLayout>
  );
}

function ReportCard({ report }: { report: BugReport }) {
  const { t, i18n } = useTranslation();
  const status = statusOf(report);
  return (
    <FCard style={styles.report}>
      <SideBySide style={styles.heading}>
        <AppText numberOfLines={2} style={styles.title}>
          {ownWords(report.title)}
        </AppText>
        <FPill label={t(status.label)} color={status.color} />
      </SideBySide>
      <AppText style={styles.caption}>{reportCaption(report, i18n)}</AppText>
      <AppText style={styles.description}>{ownWords(report.description)}</AppText>
    </FCard>
  );
}

const styles = StyleSheet.create({
  reports: { gap: 12 },
  report: { gap: 4 },
  heading: { alignItems: 'flex-start', gap: spacing.xs },
  title: { ...typography.callout, flex: 1, fontWeight: '600' },
  caption: { ...typography.footnote, color: colors.tertiaryLabel },
  description: { ...typography.subhead, color: colors.secondaryLabel },
});
