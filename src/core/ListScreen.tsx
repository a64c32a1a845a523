import { memo, useCallback, type ComponentProps, type ReactElement, type ReactNode } from 'react';
import { ActivityIndicator, FlatList, StyleSheet, View, type ScrollView } from 'react-native';
import { Button } from './Button';
import { FCard, FEmpty } from './cards';
import { useTranslation } from './i18n';
import { NotLoaded, NotRefreshed, pullToRefresh } from './LoadedPart';
import { RevealProvider, useRevealing } from './revealing';
import { ScreenLead, type ScreenLeadProps } from './ScreenLead';
import { ScreenStickyHeader, ScrollingHeader, useContentPadding } from './ScreenScrollLayout';
import { colors, spacing } from './theme';
import { useLargeText } from './useLargeText';
import type { LoadStatus } from './useLoad';

interface ListScreenProps<Item> {
  lead: ScreenLeadProps;
  /** For a part of what was loaded: `{ ...requests, data: requests.data?.filter(isOpen) }`. */
  list: LoadStatus<readonly Item[]>;
  keyOf: (item: Item) => string;
  /** A `memo` component that is given the item itself is drawn again only when that changes. */
  row: (item: Item, index: number) => ReactElement;
  /** Said of a failure that says nothing itself. */
  failed?: string;
  /** What a list without rows says. */
  empty: ComponentProps<typeof FEmpty>;
  /** Stays above the list, such as a search field. */
  fixed?: ReactNode;
  /** Scrolls with the list, and is there while it loads as well. */
  top?: ReactNode;
  bottom?: ReactNode;
  /** Between the rows. */
  gap?: number;
}

/** A screen with a list: pulled to refresh, read on at its end where `useLoad` knows `more`. */
export function ListScreen<Item>({
  lead,
  list,
  keyOf,
  row,
  failed,
  empty,
  fixed,
  top,
  bottom,
  gap = spacing.sm,
}: ListScreenProps<Item>) {
  const contentPadding = useContentPadding();
  const isLarge = useLargeText();
  const { scroller, reveal } = useRevealing();
  const takeScroller = useCallback(
    (view: FlatList<Item> | null) => {
      scroller.current = (view?.getNativeScrollRef() ?? null) as ScrollView | null;
    },
    [scroller],
  );
  const { accent, icon } = lead;
  const header = (
    <>
      <ScreenLead {...lead} />
      {fixed ? <View style={styles.fixed}>{fixed}</View> : null}
    </>
  );
  return (
    <View style={styles.screen}>
      {isLarge ? null : <ScreenStickyHeader>{header}</ScreenStickyHeader>}
      <RevealProvider value={reveal}>
        <FlatList
          ref={takeScroller}
          data={list.data}
          keyExtractor={keyOf}
          renderItem={({ item, index }) => <ListRow {...{ item, index, row, gap }} />}
          // Half the toolkit's own ten screens of rows on each side scroll smoothly on slow phones.
          windowSize={5}
          // A few at a time, since a finger on the glass feels the one long frame.
          maxToRenderPerBatch={4}
          // Rows are ready two screens ahead: twenty looks a second are enough.
          scrollEventThrottle={50}
          ListHeaderComponent={
            <>
              {isLarge ? (
                <ScrollingHeader style={styles.scrolling}>{header}</ScrollingHeader>
              ) : null}
              {top ? <View style={styles.top}>{top}</View> : null}
              <NotRefreshed loaded={list} failed={failed} />
            </>
          }
          ListEmptyComponent={
            list.data ? (
              <FCard>
                <FEmpty icon={icon} accent={accent ?? colors.systemGreen} {...empty} />
              </FCard>
            ) : (
              <NotLoaded loaded={list} accent={accent} failed={failed} />
            )
          }
          ListFooterComponent={
            <>
              <NextPage list={list} accent={accent} />
              {bottom}
            </>
          }
          // After a failure the user asks for the page.
          onEndReached={list.nextPage ? undefined : () => void list.loadMore()}
          contentContainerStyle={[styles.content, contentPadding]}
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          refreshControl={pullToRefresh(list, accent)}
        />
      </RevealProvider>
    </View>
  );
}

interface ListRowProps<Item> extends Required<Pick<ListScreenProps<Item>, 'row' | 'gap'>> {
  item: Item;
  index: number;
}

/** Scrolling asks for every row anew as soon as one more is due; only that one is drawn. */
const ListRow = memo(function ListRow<Item>({ item, index, row, gap }: ListRowProps<Item>) {
  const drawn = row(item, index);
  return gap ? <View style={{ paddingBottom: gap }}>{drawn}</View> : drawn;
}) as <Item>(props: ListRowProps<Item>) => ReactElement;

interface NextPageProps {
  list: LoadStatus<unknown>;
  accent?: string;
}

function NextPage({ list, accent = colors.systemGreen }: NextPageProps) {
  const { t } = useTranslation();
  if (list.nextPage === 'failed') {
    return <Button kind="plain" label={t('common.retry')} onPress={() => void list.loadMore()} />;
  }
  return list.nextPage === 'loading' ? (
    <ActivityIndicator
      color={accent}
      accessibilityLabel={t('common.loading')}
      style={styles.waiting}
    />
  ) : null;
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.background },
  scrolling: { marginTop: -spacing.md, marginBottom: spacing.md },
  fixed: { gap: spacing.sm, paddingBottom: spacing.sm },
  content: { flexGrow: 1, paddingTop: spacing.md },
  top: { gap: spacing.sm, paddingBottom: spacing.md },
  waiting: { padding: spacing.md },
});
