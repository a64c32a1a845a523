import { useState } from 'react';
import { Button } from '../../core/Button';
import { FieldFrame } from '../../core/FieldFrame';
import { useTranslation } from '../../core/i18n';
import { Row } from '../../core/Row';
import { colors } from '../../core/theme';
import type { LetterReferenceItem } from '../../gateway/endpoints/correspondence';
import { LetterReferenceModal } from './LetterReferenceModal';
import { Picked } from './Picked';

interface ReferenceFieldProps {
  value: LetterReferenceItem | undefined;
  onChange: (letter: LetterReferenceItem | undefined) => void;
}

/** The archived letter that this one follows up. */
export function ReferenceField({ value, onChange }: ReferenceFieldProps) {
  const { t } = useTranslation();
  const [picking, setPicking] = useState(false);
  return (
    <FieldFrame label={t('correspondence.referenceLabel')} note={t('correspondence.referenceHint')}>
      {value ? (
        <Row>
          <Picked
            label={value.letterNumber || value._id}
            detail={value.subject}
            onRemove={() => onChange(undefined)}
          />
        </Row>
      ) : null}
      <Button
        kind="tinted"
        accent={colors.systemTeal}
        icon="link-outline"
        label={t('correspondence.pickReference')}
        onPress={() => setPicking(true)}
      />
      {picking ? (
        <LetterReferenceModal onSelect={onChange} onClose={() => setPicking(false)} />
      ) : null}
    </FieldFrame>
  );
}
