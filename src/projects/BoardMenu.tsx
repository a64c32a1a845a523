/*
 * Shows a sheet for switching the board between its views, with a licence row when the caller
 * gives a handler for it. It holds no state: the current view comes in as a property, and a tap is
 * reported through the callbacks. Each row also asks the caller to close the sheet.
 */
import { ActionRow } from '../core/ActionRow';
import { BottomSheet } from '../core/BottomSheet';
import { useTranslation } from '../core/i18n';
import { RowCard } from '../core/RowCard';
import { colors } from '../core/theme';
import { PM_ACCENT } from './look';

export type BoardView = 'kanban' | 'calendar';

/**
 * Rows appear in this order, and the first gets no divider. The literal ids let `onView` accept
 * them as a `BoardView`.
 */
const VIEWS = [
  { id: 'kanban', icon: 'grid-outline', title: 'projects.viewKanban' },
  { id: 'calendar', icon: 'calendar-outline', title: 'projects.viewCalendar' },
] as const;

interface BoardMenuProps {
  visible: boolean;
  view: BoardView;
  onView: (view: BoardView) => void;
  /** For export boards. */
  onLicense?: () => void;
  onClose: () => void;
}

export function BoardMenu({ visible, view, onView, onLicense, onClose }: BoardMenuProps) {
  const { t } = useTranslation();
  return (
    <BottomSheet visible={visible} onClose={onClose} withClose title={t('projects.boardMenu')}>
      <RowCard>
        {VIEWS.map(({ id, icon, title }, index) => (
          <ActionRow
            key={id}
            icon={icon}
            color={id === view ? PM_ACCENT : colors.secondaryLabel}
            title={t(title)}
            selected={id === view}
            divided={index > 0}
            onPress={() => {
              // Called for the current view too, so the handler must bear a repeat.
              onView(id);
              onClose();
            }}
          />
        ))}
        {onLicense ? (
          <ActionRow
            icon="medkit-outline"
            color={colors.secondaryLabel}
            title={t('projects.vetLicense')}
            divided
            onPress={() => {
              // Closing is requested before the licence handler runs.
              onClose();
              onLicense();
            }}
          />
        ) : null}
      </RowCard>
    </BottomSheet>
  );
}
