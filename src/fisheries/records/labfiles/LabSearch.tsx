/*
 * A search field with a button to search and, while results are shown, one to leave them. The text
 * lives in the parent: typing just reports it, and the search runs on the keyboard's search key or
 * the button.
 */
import { FormField } from '../../../core/FormField';
import { useTranslation } from '../../../core/i18n';
import { IconButton } from '../../../core/IconButton';
import { Row } from '../../../core/Row';

interface LabSearchProps {
  query: string;
  onChange: (query: string) => void;
  onSearch: () => void;
  /** Given while results are on the screen. */
  onLeave?: () => void;
  /**
   * Holds back the search button alone; typing and leaving stay possible.
   */
  busy: boolean;
}

/** The service searches, so nothing is sent before the user asks for it. */
export function LabSearch({ query, onChange, onSearch, onLeave, busy }: LabSearchProps) {
  const { t } = useTranslation();
  const label = t('fisheries.labFiles.search');
  return (
    <FormField
      hideLabel
      label={label}
      placeholder={label}
      value={query}
      onChange={onChange}
      autoCorrect={false}
      returnKeyType="search"
      onSubmitEditing={onSearch}
      end={
        <Row>
          {onLeave ? (
            <IconButton icon="close" label={t('common.delete')} onPress={onLeave} />
          ) : null}
          <IconButton icon="search-outline" label={label} disabled={busy} onPress={onSearch} />
        </Row>
      }
    />
  );
}
