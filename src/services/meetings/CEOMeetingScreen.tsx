import { useState } from 'react';
import { BottomSheet } from '../../core/BottomSheet';
import { idOf } from '../../core/idOf';
import { useTranslation } from '../../core/i18n';
import { ListScreen } from '../../core/ListScreen';
import { colors } from '../../core/theme';
import { api } from '../../gateway/api';
import type { CEOMeetingRequest } from '../../gateway/endpoints/meetings';
import { readCEOMeetings, requestDateIso } from './ceoMeeting';
import { CEOMeetingForm } from './CEOMeetingForm';
import { MeetingCard } from './MeetingCard';
import { MeetingIntro } from './MeetingIntro';
import { useMeetings } from './useMeetings';

const ACCENT = colors.systemIndigo;

const timeOf = (request: CEOMeetingRequest) =>
  `${requestDateIso(request)} ${request.requestedSlot ?? ''}`;

export function CEOMeetingScreen() {
  const { t } = useTranslation();
  const list = useMeetings(readCEOMeetings, timeOf);
  const [sheet, setSheet] = useState({ open: false });
  const openSheet = () => setSheet({ open: true });

  const count = list.data?.length ?? 0;
  return (
    <>
      <ListScreen
        lead={{
          title: t('nav.ceoMeeting'),
          subtitle: t('ceoMeetingApp.headerSubtitle'),
          icon: 'ribbon-outline',
          accent: ACCENT,
          actionIcon: 'add',
          onActionPress: openSheet,
          actionAccessibilityLabel: t('ceoMeetingApp.newRequest'),
        }}
        list={list}
        keyOf={(one) => idOf(one)}
        row={(one) => (
          <MeetingCard
            texts="ceoMeetingApp"
            icon="document-text-outline"
            title={one.subject || '—'}
            titleLines={3}
            date={requestDateIso(one)}
            time={one.requestedSlot || '—'}
            list={list}
            meeting={one}
            cancel={api.cancelCEOMeetingRequest}
          />
        )}
        top={
          <MeetingIntro
            title={t('ceoMeetingApp.heroTitle')}
            lead={t('ceoMeetingApp.heroKicker')}
            hint={t('ceoMeetingApp.heroHint')}
            accent={ACCENT}
            section={t('ceoMeetingApp.myRequests')}
            count={count > 0 && t('ceoMeetingApp.requestsCount', { count })}
          />
        }
        failed={t('ceoMeetingApp.loadError')}
        empty={{
          label: t('ceoMeetingApp.empty'),
          hint: t('ceoMeetingApp.emptyHint'),
          actionLabel: t('ceoMeetingApp.newRequest'),
          onAction: openSheet,
        }}
      />
      <BottomSheet
        visible={sheet.open}
        onClose={() => setSheet({ open: false })}
        withClose
        title={t('ceoMeetingApp.newRequest')}
        hint={t('ceoMeetingApp.formLead')}
      >
        <CEOMeetingForm
          accent={ACCENT}
          reload={list.reload}
          // The user may have opened another one meanwhile.
          onRequested={() => setSheet((now) => (now === sheet ? { open: false } : now))}
        />
      </BottomSheet>
    </>
  );
}
