import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '../../core/Button';
import { FieldFrame, type FieldProps } from '../../core/FieldFrame';
import { Row } from '../../core/Row';
import { colors, spacing } from '../../core/theme';
import { isSameId } from '../../core/idOf';
import type { RecipientItem } from '../letter';
import { Picked } from './Picked';
import { RecipientSearchModal } from './RecipientSearchModal';

interface RecipientsFieldProps extends FieldProps<readonly RecipientItem[]> {
  /** When absent, the people are settled. */
  addLabel?: string;
  /** Those who get the letter in another way. */
  others: readonly RecipientItem[];
}

export function RecipientsField({
  value,
  onChange,
  addLabel,
  others,
  ...frame
}: RecipientsFieldProps) {
  const [picking, setPicking] = useState(false);
  const add = (picked: RecipientItem) => {
    if (!value.some(({ _id }) => isSameId(_id, picked._id))) onChange([...value, picked]);
  };
  const remove = (id: string) => onChange(value.filter(({ _id }) => !isSameId(_id, id)));
  return (
    <FieldFrame {...frame}>
      {value.length > 0 ? (
        <Row style={styles.people}>
          {value.map(({ _id, name }) => (
            <Picked key={_id} label={name} onRemove={addLabel ? () => remove(_id) : undefined} />
          ))}
        </Row>
      ) : null}
      {addLabel ? (
        <Button
          kind="tinted"
          accent={colors.systemTeal}
          icon="person-add-outline"
          label={addLabel}
          onPress={() => setPicking(true)}
        />
      ) : null}
      {picking ? (
        <RecipientSearchModal
          chosen={value}
          excludeIds={others.map(({ _id }) => _id)}
          onSelect={add}
          onClose={() => setPicking(false)}
        />
      ) : null}
    </FieldFrame>
  );
}

const styles = StyleSheet.create({ people: { flexWrap: 'wrap', gap: spacing.xs } });
