/*
 * Lays out the fields of a card's form: title, description, two days, priority and assignees, with
 * a button that saves. The values live in the form that the parent hands in; a field writes its
 * change there, and saving is left to onSave. The only state held here is whether the sheet of
 * assignees is open. Its choices come from members, while the names shown can also come from the
 * card itself.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { Button } from '../../core/Button';
import { Chip } from '../../core/Chip';
import { ChoiceSheet, type Choices } from '../../core/ChoiceSheet';
import { FieldFrame } from '../../core/FieldFrame';
import { FieldPairs } from '../../core/FieldPairs';
import { FormField } from '../../core/FormField';
import { useTranslation } from '../../core/i18n';
import { isSameId } from '../../core/idOf';
import { listOf } from '../../core/listOf';
import { ownWords } from '../../core/ownWords';
import { Row } from '../../core/Row';
import { colors, spacing, typography } from '../../core/theme';
import type { DraftForm } from '../../core/useDraft';
import type { LoadStatus } from '../../core/useLoad';
import type { PmCard } from '../../gateway/endpoints/projectManagement';
import { PM_ACCENT } from '../look';
import type { CardForm } from './cardForm';
import { DayField } from './DayField';

/**
 * The empty id stands for no priority, as formOf fills it in for a card without one. A priority
 * that is not listed leaves all chips inactive.
 */
const PRIORITIES = [
  ['', 'projects.priorityNone'],
  ['low', 'projects.priorityLow'],
  ['medium', 'projects.priorityMedium'],
  ['high', 'projects.priorityHigh'],
] as const;

interface CardOverviewProps {
  form: DraftForm<CardForm>;
  members: LoadStatus<Choices>;
  /** Names people who are no members. */
  assignees: PmCard['assignees'];
  saving: boolean;
  onSave: () => void;
}

export function CardOverview({ form, members, assignees, saving, onSave }: CardOverviewProps) {
  const { t } = useTranslation();
  const [choosing, setChoosing] = useState(false);
  const { priority, assigneeIds } = form.draft;
  // A member's label comes first, then the name that the card carries, then the bare id. The
  // card's names also serve while members has no data. Member ids are compared with ===, so they
  // have to be texts like those in the form, while isSameId lets 7 match '7'.
  const nameOf = (id: string) =>
    members.data?.find((member) => member.id === id)?.label ??
    (listOf(assignees).find(({ _id }) => isSameId(_id, id))?.name || id);
  // Works on the assignees that form.change passes in, not on those of this render, which may be
  // behind after quick presses. From ['a', 'b'], pressing 'b' gives ['a'] and pressing 'c' gives
  // ['a', 'b', 'c']. It has to be a new array: refilled compares fields by identity and would take
  // one changed in place for untouched.
  const toggle = (id: string) =>
    form.change(({ assigneeIds: now }) => ({
      assigneeIds: now.includes(id) ? now.filter((other) => other !== id) : [...now, id],
    }));
  // A press in the sheet changes the form at once; closing the sheet neither confirms nor undoes
  // anything.
  return (
    <View style={styles.fields}>
      <FormField
        label={t('projects.titleLabel')}
        placeholder={t('projects.titleLabel')}
        {...form.field('title')}
      />
      <FormField
        multiline
        label={t('projects.description')}
        placeholder={t('projects.descriptionPlaceholder')}
        {...form.field('description')}
      />
      <FieldPairs>
        <DayField label={t('projects.startDate')} {...form.field('startDay')} />
        <DayField label={t('projects.dueDate')} {...form.field('dueDay')} />
      </FieldPairs>
      <FieldFrame label={t('projects.priority')}>
        <Row style={styles.chips}>
          {PRIORITIES.map(([id, label]) => (
            <Chip
              key={id}
              label={t(label)}
              active={id === priority}
              accent={PM_ACCENT}
              onPress={() => form.change({ priority: id })}
            />
          ))}
        </Row>
      </FieldFrame>
      <FieldFrame label={t('projects.assignees')}>
        {assigneeIds.length ? (
          assigneeIds.map((id) => <AppText key={id}>{ownWords(nameOf(id))}</AppText>)
        ) : (
          <AppText style={styles.none}>{t('projects.noAssignees')}</AppText>
        )}
        <Button
          kind="outlined"
          icon="people-outline"
          label={t('projects.editAssignees')}
          onPress={() => setChoosing(true)}
        />
      </FieldFrame>
      <Button accent={PM_ACCENT} label={t('projects.saveCard')} busy={saving} onPress={onSave} />
      <ChoiceSheet
        several
        visible={choosing}
        onClose={() => setChoosing(false)}
        title={t('projects.editAssignees')}
        choices={members}
        chosen={assigneeIds}
        onChoose={toggle}
        empty={t('projects.noMembers')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fields: { gap: spacing.md },
  chips: { flexWrap: 'wrap', gap: spacing.xs },
  none: { ...typography.subhead, color: colors.secondaryLabel },
});
