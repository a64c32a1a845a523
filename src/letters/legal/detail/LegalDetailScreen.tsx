import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../core/AppText';
import { FCard } from '../../../core/cards';
import { Chip } from '../../../core/Chip';
import { formatDateTimeJalali } from '../../../core/dates';
import { useTranslation } from '../../../core/i18n';
import { joinFacts } from '../../../core/joinFacts';
import { LoadedScreen } from '../../../core/LoadedScreen';
import type { ScreenProps } from '../../../core/navigation/MainRoutes';
import { ownWords } from '../../../core/ownWords';
import { decided } from '../../../core/proofs';
import { Row } from '../../../core/Row';
import { colors, spacing, typography } from '../../../core/theme';
import { api } from '../../../gateway/api';
import type { LegalRequest, LegalRequestStatus } from '../../../gateway/endpoints/legal';
import { useAuth } from '../../../session/AuthProvider';
import { isLegalTeamUser, isRequester } from '../roles';
import { legalStatusActionsFor } from '../status';
import { StatusPill } from '../StatusPill';
import { BriefSection, IntakeSection } from './AnswersSections';
import { CourtSection } from './CourtSection';
import { FeedbackSection } from './FeedbackSection';
import { Section } from './Section';
import { useRequest, type Writing } from './useRequest';
import { VersionsSection } from './VersionsSection';

/** One contract request: the legal team works on it, the requester answers. */
export function LegalDetailScreen({ route }: ScreenProps<'LegalDetail'>) {
  const { id } = route.params;
  const { t, i18n } = useTranslation();
  const { user } = useAuth();
  const isTeam = isLegalTeamUser(user);
  const { loaded, ...writing } = useRequest(id);
  const { title, contractType = '', requesterName } = loaded.data ?? {};
  return (
    <LoadedScreen
      lead={{
        title: title ? ownWords(title) : t('legal.title'),
        subtitle: joinFacts(
          i18n.tValue('legal.types.', contractType, contractType),
          ownWords(requesterName),
        ),
        accent: colors.systemIndigo,
      }}
      loaded={loaded}
      failed={t('legal.loadError')}
    >
      {(request) => {
        const parts = { request, isTeam, writing };
        return (
          <View style={styles.content}>
            <FCard style={styles.summary}>
              <StatusPill status={request.status} />
              <AppText style={styles.date}>{formatDateTimeJalali(request.createdAt)}</AppText>
            </FCard>
            <IntakeSection request={request} />
            <BriefSection {...parts} />
            <VersionsSection
              request={request}
              isTeam={isTeam}
              writing={writing}
              onOpen={(opened) => loaded.setData((now) => ({ ...now, opened }))}
            />
            {isTeam ? <StatusSection request={request} writing={writing} /> : null}
            <FeedbackSection {...parts} isOwn={isRequester(user, request)} />
            <CourtSection {...parts} />
          </View>
        );
      }}
    </LoadedScreen>
  );
}

function StatusSection({ request, writing }: { request: LegalRequest; writing: Writing }) {
  const { t, i18n } = useTranslation();
  const { id, busy, busyKey, run } = writing;
  const become = (status: LegalRequestStatus) =>
    run({
      key: status,
      request: () => api.setLegalContractStatus(id, { status }),
      proof: decided(
        (now) => now,
        (now) => now.status === status,
      ),
      show: (now) => ({ ...now, status }),
    });
  return (
    <Section title={t('legal.detail.statusActions')}>
      <Row style={styles.chips}>
        {legalStatusActionsFor(request.status).map((status) => (
          <Chip
            key={status}
            accent={colors.systemIndigo}
            label={i18n.tValue('legal.status.', status)}
            active={busyKey === status}
            disabled={busy}
            onPress={() => void become(status)}
          />
        ))}
      </Row>
    </Section>
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing.lg, paddingTop: spacing.md },
  summary: { gap: spacing.xs },
  date: { ...typography.footnote, color: colors.secondaryLabel },
  chips: { flexWrap: 'wrap', gap: spacing.xs },
});
