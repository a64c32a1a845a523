/*
 * Lays out the kit's building blocks on one scrolling page, under headings that name them, to be
 * compared by eye and by touch. Nearly everything is fixed sample data with presses that lead
 * nowhere. The one live value is filter, which ChipRow and SegmentTabs both show and both set, so
 * a choice in one appears in the other. Several pieces come more than once with different props,
 * and labels in Persian and English put both writing directions on the same page.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { ActionRow } from '../core/ActionRow';
import { AppText } from '../core/AppText';
import { Button } from '../core/Button';
import {
  FButton,
  FCard,
  FEmpty,
  FPill,
  FProgressBar,
  FSection,
  FStat,
  FTimeline,
} from '../core/cards';
import { Chip, ChipRow } from '../core/Chip';
import { Composer } from '../core/Composer';
import { CountBadge } from '../core/CountBadge';
import { DecisionButtons } from '../core/DecisionButtons';
import { Fact } from '../core/Fact';
import { FullScreenNotice } from '../core/FullScreenNotice';
import { FullScreenSpinner } from '../core/FullScreenSpinner';
import { HeadButton } from '../core/HeadButton';
import { IconButton } from '../core/IconButton';
import { IconRow } from '../core/IconRow';
import { CardPair, PathCard } from '../core/PathCard';
import { ProblemText } from '../core/readOut';
import { RecordRow } from '../core/RecordRow';
import { PressCard } from '../core/PressCard';
import { Row } from '../core/Row';
import { MarkedRow } from '../core/MarkedRow';
import { RowCard } from '../core/RowCard';
import { ScreenScrollLayout, useContentPadding } from '../core/ScreenScrollLayout';
import { SegmentTabs } from '../core/SegmentTabs';
import { SideBySide } from '../core/SideBySide';
import { SidewaysScroll } from '../core/SidewaysScroll';
import { SoftBanner } from '../core/SoftBanner';
import { StepBar } from '../core/StepBar';
import { StepButtons } from '../core/StepButtons';
import { colors } from '../core/theme';

/**
 * The ids stay the literals 'all', 'open' and 'done' because of as const, and the type of filter
 * is read from them: a row added here widens that type with no other edit. Without it they would
 * be plain strings, and a mistyped id would pass the compiler. Both controls take this same array.
 */
const FILTERS = [
  { id: 'all', label: 'همه' },
  { id: 'open', label: 'Open' },
  { id: 'done', label: 'بسته‌شده' },
] as const;
/**
 * STEPS[1] carries the Persian word for "current", matching the current={1} given to StepBar, with
 * one step before it and one after.
 */
const STEPS = [{ label: 'StepBar' }, { label: 'کنونی' }, { label: 'next' }];
/**
 * One handler for the presses that have no result here. It takes no arguments, yet fits callbacks
 * that pass some, such as the Composer's onChange, since TypeScript lets a function ignore what it
 * is given.
 */
const nothing = () => {};

export function PiecesExample() {
  // Merged below with a gap of 12, which spaces the direct children of the scroll view. Pieces
  // wrapped in a Row, an FCard or a SideBySide are no longer direct children, so those wrappers
  // set a gap of their own where one is wanted.
  const contentPadding = useContentPadding();
  // The first value has to be one of the ids in FILTERS, which the compiler checks. The setter
  // goes straight to both controls, so each must call back with the id alone and not with the
  // whole row.
  const [filter, setFilter] = useState<(typeof FILTERS)[number]['id']>('all');
  // The props are chosen to show differences side by side. PathCard takes its value as the number
  // 3 and as ready-made Persian digits, and the last half card has neither a value nor a press.
  // Array.from counts from 0, so index + 1 labels nine chips "Chip 1" to "Chip 9", enough to run
  // past a phone's width. The two full-screen pieces stand in boxes of 160 and 80, because a
  // scroll view gives its children no height to fill.
  return (
    <ScreenScrollLayout
      lead={{ title: 'Pieces', subtitle: 'ScreenLead', actionIcon: 'add', onActionPress: nothing }}
      contentContainerStyle={[contentPadding, { gap: 12 }]}
    >
      <FSection title="Button" hint="FSection" icon="hand-left-outline" />
      <Button icon="send" label="filled" onPress={nothing} />
      <Button label="filled, accent" accent={colors.systemOrange} onPress={nothing} />
      <Button kind="tinted" accent={colors.systemRed} label="tinted" onPress={nothing} />
      <Button kind="outlined" label="outlined" onPress={nothing} />
      <Button kind="plain" label="plain" onPress={nothing} />
      <Button busy busyLabel="busy" label="busy" onPress={nothing} />
      <FButton label="FButton" icon="add" onPress={nothing} />
      <StepBar steps={STEPS} current={1} onPress={nothing} />
      <StepButtons onBack={nothing}>
        <Button label="StepButtons" onPress={nothing} />
      </StepButtons>

      <Composer
        sending={false}
        draft="Composer"
        onChange={nothing}
        onSend={nothing}
        placeholder="Composer"
      />

      <FSection title="Chip, ChipRow, SegmentTabs" />
      <ChipRow choices={FILTERS} chosen={filter} onChoose={setFilter} />
      <SegmentTabs tabs={FILTERS} active={filter} onChange={setFilter} />
      <Row style={{ gap: 8 }}>
        <Chip label="disabled" active disabled onPress={nothing} />
        <FPill label="FPill" color={colors.systemOrange} />
        <IconButton icon="trash-outline" label="IconButton" onPress={nothing} />
        <CountBadge count={3} />
        <HeadButton icon="menu" label="HeadButton" onPress={nothing} />
      </Row>

      <FSection title="SidewaysScroll" />
      <SidewaysScroll contentContainerStyle={{ gap: 8 }}>
        {Array.from({ length: 9 }, (_, index) => (
          <Chip key={index} active={false} label={`Chip ${index + 1}`} onPress={nothing} />
        ))}
      </SidewaysScroll>

      <FSection title="PathCard, CardPair" />
      <PathCard
        primary
        icon="cash-outline"
        title="primary"
        hint="hint"
        value={3}
        onPress={nothing}
      />
      <PathCard icon="list-outline" title="PathCard" hint="hint" value="۱۲" onPress={nothing} />
      <CardPair>
        <PathCard half icon="time-outline" title="half" value={4} onPress={nothing} />
        <PathCard half icon="time-outline" title="half" hint="hint" />
      </CardPair>

      <FSection title="RowCard, MarkedRow, ActionRow, RecordRow, IconRow" />
      <RowCard>
        <MarkedRow marked label="MarkedRow" onPress={nothing} />
        <MarkedRow divided single marked={false} label="single" onPress={nothing} />
      </RowCard>
      <RowCard>
        <ActionRow icon="person-outline" title="ActionRow" detail="detail" onPress={nothing} />
        <RecordRow divided title="RecordRow" details={['details']} end="end" />
        <ActionRow divided danger icon="trash-outline" title="danger" onPress={nothing} />
        <IconRow divided icon="wifi" color={colors.systemBlue} label="IconRow" onPress={nothing}>
          <AppText>IconRow, with whatever stands beside its icon</AppText>
        </IconRow>
      </RowCard>

      <FSection title="SideBySide, ProblemText" />
      <SideBySide style={{ gap: 12 }}>
        <AppText style={{ flex: 1 }}>SideBySide</AppText>
        <AppText style={{ flex: 1 }}>زیر هم، وقتی متن‌ها بزرگ‌اند</AppText>
      </SideBySide>
      <ProblemText style={{ color: colors.systemRed }}>ProblemText</ProblemText>

      <FSection title="SoftBanner" />
      <SoftBanner icon="warning-outline" color={colors.systemRed} text="urgent" urgent />
      <SoftBanner
        icon="bulb-outline"
        color={colors.systemBlue}
        text="با کاری کنار آن"
        action={{ label: 'Retry', onPress: nothing }}
      />

      <FSection title="FCard, PressCard" />
      <PressCard label="PressCard" onPress={nothing}>
        <AppText>PressCard</AppText>
      </PressCard>
      <FCard style={{ gap: 12 }}>
        <Fact label="Fact" value="هر چیزی که یک رکورد می‌گوید" />
        <Fact label="مبلغ" value="۵٬۰۰۰٬۰۰۰ تومان" color={colors.systemOrange} />
        <DecisionButtons onApprove={nothing} onReject={nothing} />
        <AppText>FProgressBar, FTimeline</AppText>
        <FProgressBar label="FProgressBar" percent={40} />
        <FTimeline
          stages={['a', 'b', 'c']}
          currentIndex={1}
          labelFor={(stage) => `مرحلهٔ ${stage}`}
        />
      </FCard>
      <Row style={{ gap: 12 }}>
        <FStat label="FStat" value={12} />
        <FStat label="danger" value={3} danger />
      </Row>
      <FCard>
        <FEmpty
          icon="leaf-outline"
          label="FEmpty"
          hint="hint"
          actionLabel="Retry"
          onAction={nothing}
        />
      </FCard>

      <FSection title="FullScreenNotice, FullScreenSpinner" />
      <View style={{ height: 160 }}>
        <FullScreenNotice text="FullScreenNotice">
          <Button kind="plain" label="Retry" onPress={nothing} />
        </FullScreenNotice>
      </View>
      <View style={{ height: 80 }}>
        <FullScreenSpinner />
      </View>
    </ScreenScrollLayout>
  );
}
