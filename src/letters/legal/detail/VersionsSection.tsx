import { Image, StyleSheet, View } from 'react-native';
import { AppText } from '../../../core/AppText';
import { Button } from '../../../core/Button';
import { formatDateJalali } from '../../../core/dates';
import { i18n, useTranslation } from '../../../core/i18n';
import { joinFacts } from '../../../core/joinFacts';
import { listOf } from '../../../core/listOf';
import { ownWords } from '../../../core/ownWords';
import { PathCard } from '../../../core/PathCard';
import { added } from '../../../core/proofs';
import { colors, spacing, typography } from '../../../core/theme';
import { useSend } from '../../../core/useSend';
import { isSameId } from '../../../core/idOf';
import { api } from '../../../gateway/api';
import type { ContractVersion, LegalRequest, VersionKind } from '../../../gateway/endpoints/legal';
import { pickPage } from './photo';
import { NoneCard, Section } from './Section';
import type { ShownRequest, Writing } from './useRequest';
import { useVersionFile } from './useVersionFile';

interface VersionsSectionProps {
  request: ShownRequest;
  onOpen: (opened: ShownRequest['opened']) => void;
  isTeam: boolean;
  writing: Writing;
}

/** The texts of the contract so far, each to be opened. */
export function VersionsSection({ request, onOpen, isTeam, writing }: VersionsSectionProps) {
  const { t } = useTranslation();
  const { opened } = request;
  const versions = listOf(request.versions);
  const { openingId, open } = useVersionFile(writing.id, (version, picture) =>
    onOpen({ version, picture }),
  );
  return (
    <Section title={t('legal.detail.versions')}>
      {versions.map((version) => (
        <PathCard
          key={version._id}
          icon="document-text-outline"
          color={colors.systemIndigo}
          title={nameOf(version)}
          hint={joinFacts(ownWords(version.fileName), formatDateJalali(version.uploadedAt))}
          busy={isSameId(openingId, version._id)}
          onPress={() => void open(version)}
        />
      ))}
      {versions.length === 0 ? <NoneCard text={t('legal.detail.noVersions')} /> : null}
      {opened ? (
        <View>
          <Image
            accessibilityLabel={nameOf(opened.version)}
            source={{ uri: opened.picture }}
            resizeMode="contain"
            style={styles.picture}
          />
          <AppText style={styles.caption}>{nameOf(opened.version)}</AppText>
        </View>
      ) : null}
      {isTeam ? <Uploads status={request.status} writing={writing} /> : null}
    </Section>
  );
}

const nameOf = ({ version, kind = 'other' }: ContractVersion): string =>
  joinFacts(`v${version ?? ''}`, i18n.tValue('legal.versionKind.', kind, kind));

/** A status is called "signed" as well. */
const keyOf = (kind: VersionKind) => `upload ${kind}`;

interface UploadsProps {
  status: LegalRequest['status'];
  writing: Writing;
}

function Uploads({ status, writing: { id, busy, busyKey, run } }: UploadsProps) {
  const { t } = useTranslation();
  const picker = useSend();
  const upload = (kind: VersionKind) =>
    picker.send(async () => {
      const page = await pickPage();
      if (!page) return;
      const note = kind === 'signed' ? t('legal.detail.signedNote') : '';
      const version = { kind, ...page, note };
      await run({
        key: keyOf(kind),
        request: () => api.addLegalContractVersion(id, version),
        proof: added(
          ({ versions }) => versions,
          version,
          (kept, sent) => kept.kind === sent.kind && kept.fileName === sent.fileName,
        ),
      });
    });
  const draftKind = status === 'revision_requested' ? 'revised' : 'draft';
  const look = {
    kind: 'tinted',
    accent: colors.systemIndigo,
    icon: 'cloud-upload-outline',
  } as const;
  return (
    <>
      <Button
        {...look}
        label={t('legal.detail.uploadDraft')}
        busy={busyKey === keyOf(draftKind)}
        disabled={busy || picker.busy}
        onPress={() => void upload(draftKind)}
      />
      {status === 'ready_to_sign' || status === 'signed' ? (
        <Button
          {...look}
          label={t('legal.detail.uploadSigned')}
          busy={busyKey === keyOf('signed')}
          disabled={busy || picker.busy}
          onPress={() => void upload('signed')}
        />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  picture: { width: '100%', height: 280, borderRadius: spacing.md, backgroundColor: colors.fill },
  caption: { ...typography.caption1, color: colors.secondaryLabel, textAlign: 'center' },
});
