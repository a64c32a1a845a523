import { useState } from 'react';
import { BottomSheet } from '../../core/BottomSheet';
import { idOf } from '../../core/idOf';
import { useTranslation } from '../../core/i18n';
import { listOf } from '../../core/listOf';
import { ListScreen } from '../../core/ListScreen';
import { colors } from '../../core/theme';
import { useFiling } from '../../core/useFiling';
import { useSend } from '../../core/useSend';
import { api } from '../../gateway/api';
import type { CEOMeetingRequest, NewCEOMeetingRequest } from '../../gateway/endpoints/meetings';
import { requestDateIso } from './ceoMeeting';
import { CEOMeetingForm } from './CEOMeetingForm';
import { MeetingCard } from './MeetingCard';
import { MeetingIntro } from './MeetingIntro';
import { listedDays, useMeetings } from './useMeetings';

const ACCENT = colors.systemIndigo;
const DAYS_AHEAD = 90;

const askRequests = () => api.getCEOMeetingMy(listedDays(DAYS_AHEAD));

const REQUESTS = {
  read: async () => listOf((await askRequests()).data),
  timeOf: (request: CEOMeetingRequest) =>
    `${requestDateIso(request)} ${request.requestedSlot ?? ''}`,
  cancel: api.cancelCEOMeetingRequest,
};

export function CEOMeetingScreen() {
  const { t } = useTranslation();
  const { list, cancel } = useMeetings(REQUESTS);
  const [sheet, setSheet] = useState({ open: false });
  const { busy, send } = useSend();
  const file = useFiling({ file: api.createCEOMeetingRequest, list: askRequests, isSame });

  const openSheet = () => setSheet({ open: true });
  const request = async (meeting: NewCEOMeetingRequest) => {
    const isFiled = await send(() => file(meeting), {
      done: t('ceoMeetingApp.submitSuccess'),
      failed: t('ceoMeetingApp.submitError'),
    });
    if (!isFiled) return false;
    // The user may have opened another one meanwhile.
    setSheet((now) => (now === sheet ? { open: false } : now));
    void list.reload();
    return true;
  };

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
            status={one.status}
            onCancel={one._id ? () => cancel(idOf(one)) : undefined}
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
        <CEOMeetingForm accent={ACCENT} busy={busy} onSubmit={request} />
      </BottomSheet>
    </>
  );
}

const isSame = (filed: CEOMeetingRequest, meeting: NewCEOMeetingRequest) =>
  filed.subject === meeting.subject &&
  requestDateIso(filed) === meeting.requestedDate &&
  filed.requestedSlot === meeting.requestedSlot;
