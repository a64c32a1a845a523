/*
 * Shows a list of choices in a bottom sheet, with a cancel button below. A choice first closes the
 * sheet through the parent and runs a little later, so that it may open another window. The sheet
 * holds no state; visibility and choices come from the parent.
 */
import { BottomSheet } from '../../../core/BottomSheet';
import { ActionRow } from '../../../core/ActionRow';
import { Button } from '../../../core/Button';
import { useNavigationDirection } from '../../../core/direction';
import { useTranslation } from '../../../core/i18n';
import { RowCard } from '../../../core/RowCard';
import { colors } from '../../../core/theme';
import { Icon, type IconName } from '../../../platform/Icon';

export interface Option {
  icon: IconName;
  color: string;
  /**
   * Serves as the React key too, so titles within one sheet must differ.
   */
  title: string;
  hint?: string;
  /**
   * Called after the sheet was told to close, not at the moment of the tap.
   */
  run: () => void;
}

interface OptionSheetProps {
  visible: boolean;
  title: string;
  hint?: string;
  options: readonly Option[];
  onClose: () => void;
}

/** The phone shows one window at a time: the next one waits until the sheet has gone. */
const SHEET_LEAVES_MS = 180;

/** Things to do next. */
export function OptionSheet({ options, onClose, ...sheet }: OptionSheetProps) {
  const { t } = useTranslation();
  const { navChevronName } = useNavigationDirection();
  return (
    <BottomSheet {...sheet} onClose={onClose}>
      <RowCard>
        {options.map(({ icon, color, title, hint, run }, index) => (
          <ActionRow
            key={title}
            divided={index > 0}
            icon={icon}
            color={color}
            title={title}
            detail={hint}
            onPress={() => {
              // The timer isn't tied to the sheet and the tapped option is already held, so run
              // still comes when the parent empties the list or removes the sheet on closing.
              onClose();
              setTimeout(run, SHEET_LEAVES_MS);
            }}
          >
            <Icon name={navChevronName} size={18} color={colors.tertiaryLabel} />
          </ActionRow>
        ))}
      </RowCard>
      <Button kind="plain" label={t('common.cancel')} onPress={onClose} />
    </BottomSheet>
  );
}
