import { AppText } from '../../../core/AppText';
import { Button } from '../../../core/Button';
import { FCard, FEmpty } from '../../../core/cards';
import { useTranslation, type TextKey } from '../../../core/i18n';
import { SoftBanner } from '../../../core/SoftBanner';
import { colors, spacing, typography } from '../../../core/theme';
import type { MissionRecord } from '../../../gateway/endpoints/missions';
import type { IconName } from '../../../platform/Icon';
import type { MissionRights } from '../rights';
import { StageInput } from './StageInput';
import type { StageActions, StageBoxKind } from './useStageActions';

interface MissionDetailActionsPanelProps {
  mission: MissionRecord;
  rights: MissionRights;
  actions: StageActions;
  busy: boolean;
  onEdit: () => void;
  onPrint: () => void;
  onAddExpense: () => void;
}

type StageButton = [
  right: keyof MissionRights,
  label: TextKey,
  look: keyof typeof LOOKS,
  onPress: () => unknown,
  icon?: IconName,
];

const LOOKS = {
  primary: { kind: 'filled' },
  secondary: { kind: 'outlined' },
  destructive: { kind: 'outlined', accent: colors.systemRed },
} as const;

/** A box goes with its step, for instance when another colleague has taken it. */
const BOX_RIGHTS = {
  reject: 'canReject',
  complete: 'canCompleteByCreator',
  return: 'canRequestReturn',
  payment: 'canConfirmPayment',
} as const satisfies Record<StageBoxKind, keyof MissionRights>;

/** What the viewer can do with the mission at its present stage. */
export function MissionDetailActionsPanel({
  mission,
  rights,
  actions,
  busy,
  onEdit,
  onPrint,
  onAddExpense,
}: MissionDetailActionsPanelProps) {
  const { t } = useTranslation();
  if (actions.box && rights[BOX_RIGHTS[actions.box]]) {
    return <StageInput box={actions.box} mission={mission} actions={actions} busy={busy} />;
  }

  const { openBox } = actions;
  const own: StageButton[] = [
    ['canEditDraft', 'missionDetail.editDraftButton', 'secondary', onEdit],
    ['canCancelDraft', 'missionDetail.cancelDraftButton', 'destructive', actions.handleCancelDraft],
  ];
  const steps: StageButton[] = [
    ['canApproveManager', 'missionDetail.approveAsManager', 'primary', actions.doApproveManager],
    [
      'canApproveAccounting',
      'missionDetail.approveAsAccounting',
      'primary',
      actions.handleApproveAccounting,
    ],
    [
      'canHrForwardAdvance',
      'missionDetail.forwardHrAdvance',
      'primary',
      actions.handleForwardHrAdvance,
    ],
    [
      'canDeferAdvance',
      'missionDetail.deferAdvanceAction',
      'secondary',
      actions.handleDeferAdvance,
    ],
    ['canConfirmPayment', 'missionDetail.paymentButton', 'primary', actions.openPaymentInput],
    ['canPrintRequest', 'missionDetail.printRequest', 'secondary', onPrint, 'print-outline'],
    ['canSubmitTaxiExpense', 'missionDetail.taxiExpenseButton', 'secondary', onAddExpense],
    [
      'canCompleteByCreator',
      'missionDetail.completeByCreatorButton',
      'primary',
      () => openBox('complete'),
    ],
    [
      'canRequestReturn',
      'missionDetail.requestReturnButton',
      'destructive',
      () => openBox('return'),
    ],
    ['canReject', 'missionDetail.rejectMissionButton', 'destructive', () => openBox('reject')],
  ];
  const buttons = (list: StageButton[]) =>
    list
      .filter(([right]) => rights[right])
      .map(([right, label, look, onPress, icon]) => (
        <Button
          key={right}
          {...LOOKS[look]}
          icon={icon}
          label={t(label)}
          disabled={busy}
          onPress={() => void onPress()}
        />
      ));

  if (!rights.managerApprovalExpired && ![...own, ...steps].some(([right]) => rights[right])) {
    return (
      <FCard>
        <FEmpty
          icon="checkmark-done-outline"
          accent={colors.systemOrange}
          label={t('missionDetail.actionsEmpty')}
        />
      </FCard>
    );
  }
  return (
    <FCard style={{ gap: spacing.sm }}>
      <AppText accessibilityRole="header" style={typography.headline}>
        {t('missionDetail.stageActionsTitle')}
      </AppText>
      {buttons(own)}
      {rights.managerApprovalExpired ? (
        <SoftBanner
          icon="time-outline"
          color={colors.systemOrange}
          text={t('missionDetail.managerApprovalExpired')}
        />
      ) : null}
      {buttons(steps)}
    </FCard>
  );
}
