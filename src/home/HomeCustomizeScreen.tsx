import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { buttonA11y } from '../core/a11y';
import { AppText } from '../core/AppText';
import { FSection } from '../core/cards';
import { useNavigationDirection } from '../core/direction';
import { FullScreenSpinner } from '../core/FullScreenSpinner';
import { useTranslation } from '../core/i18n';
import { RowCard } from '../core/RowCard';
import { ScreenScrollLayout, useContentPadding } from '../core/ScreenScrollLayout';
import { colors, spacing, typography } from '../core/theme';
import { useAppToast } from '../core/toast';
import { showAlert } from '../platform/alert';
import { Icon } from '../platform/Icon';
import type { HomeModuleGroup, HomeModuleItem } from './catalogue';
import { moveEntry, moveItem, toggleEntry, type HomeLayout } from './homeLayout';
import { useHomeLayout } from './HomeLayoutProvider';
import { LayoutRow, type LayoutRowActions } from './LayoutRow';

export function HomeCustomizeScreen() {
  const { layout, ...rest } = useHomeLayout();
  return layout ? <LayoutEditor layout={layout} {...rest} /> : <FullScreenSpinner />;
}

type LayoutEditorProps = { layout: HomeLayout } & Pick<
  ReturnType<typeof useHomeLayout>,
  'catalogGroups' | 'persist' | 'resetLayout'
>;

function LayoutEditor({ layout, catalogGroups, persist, resetLayout }: LayoutEditorProps) {
  const { t } = useTranslation();
  const { rowDirection } = useNavigationDirection();
  const { showToast } = useAppToast();
  const contentPadding = useContentPadding();
  const [busy, setBusy] = useState(false);

  const run = useCallback(async (work: () => Promise<unknown>) => {
    setBusy(true);
    try {
      await work();
    } catch {
      // A change that can't be stored still counts until the layout is next read.
    } finally {
      setBusy(false);
    }
  }, []);

  const drawn = useRef(layout);
  useEffect(() => {
    drawn.current = layout;
  }, [layout]);
  // These stay the same, so that a tap draws again only the rows that it changes.
  const { groupActions, itemActions } = useMemo(() => {
    const store = (change: (layout: HomeLayout) => HomeLayout) =>
      void run(() => persist(change(drawn.current)));
    const groups: LayoutRowActions = {
      move: (key, step) =>
        store((now) => ({ ...now, groupOrder: moveEntry(now.groupOrder, key, step) })),
      toggle: (key) =>
        store((now) => ({ ...now, hiddenGroups: toggleEntry(now.hiddenGroups, key) })),
    };
    const items: LayoutRowActions = {
      move: (screen, step) => store((now) => moveItem(now, screen, step)),
      toggle: (screen) =>
        store((now) => ({ ...now, hiddenItems: toggleEntry(now.hiddenItems, screen) })),
    };
    return { groupActions: groups, itemActions: items };
  }, [run, persist]);

  const reset = () =>
    showAlert(t('settings.homeLayoutResetTitle'), t('settings.homeLayoutResetMessage'), [
      { text: t('common.cancel'), style: 'cancel' },
      {
        text: t('settings.homeLayoutResetConfirm'),
        style: 'destructive',
        onPress: () =>
          void run(async () => {
            await resetLayout();
            showToast(t('settings.homeLayoutResetDone'), 'info');
          }),
      },
    ]);

  const groups = layout.groupOrder.flatMap(
    (key) => catalogGroups.find((group) => group.key === key) ?? [],
  );

  return (
    <ScreenScrollLayout
      lead={{
        title: t('settings.homeLayoutTitle'),
        subtitle: t('settings.homeLayoutDesc'),
        icon: 'grid-outline',
      }}
      contentContainerStyle={contentPadding}
    >
      <FSection
        title={t('settings.homeLayoutGroupsTitle')}
        hint={t('settings.homeLayoutGroupsDesc')}
      />
      <RowCard>
        {groups.map((group, index) => (
          <LayoutRow
            key={group.key}
            name={group.key}
            icon="layers-outline"
            color={colors.systemGreen}
            label={t(group.titleKey)}
            isFirst={index === 0}
            isLast={index === groups.length - 1}
            hidden={layout.hiddenGroups.includes(group.key)}
            actions={groupActions}
          />
        ))}
      </RowCard>

      {groups.map((group) => {
        const items = itemsInOrder(group, layout);
        return (
          <View key={group.key}>
            <FSection title={t(group.titleKey)} />
            <RowCard>
              {items.map((item, index) => (
                <LayoutRow
                  key={item.screen}
                  name={item.screen}
                  icon={item.icon}
                  color={item.color}
                  label={t(item.titleKey)}
                  isFirst={index === 0}
                  isLast={index === items.length - 1}
                  hidden={layout.hiddenItems.includes(item.screen)}
                  actions={itemActions}
                />
              ))}
            </RowCard>
          </View>
        );
      })}

      <Pressable
        {...buttonA11y(t('settings.homeLayoutResetConfirm'), { disabled: busy })}
        disabled={busy}
        onPress={reset}
        style={({ pressed }) => [
          styles.reset,
          { flexDirection: rowDirection },
          pressed && styles.pressed,
          busy && styles.busy,
        ]}
      >
        <Icon name="refresh-outline" size={20} color={colors.systemOrange} />
        <AppText style={styles.resetText}>{t('settings.homeLayoutResetConfirm')}</AppText>
      </Pressable>
    </ScreenScrollLayout>
  );
}

function itemsInOrder(group: HomeModuleGroup, layout: HomeLayout): HomeModuleItem[] {
  const order = layout.itemOrder[group.key];
  if (!order) return group.items;
  return order.flatMap((screen) => group.items.find((item) => item.screen === screen) ?? []);
}

const styles = StyleSheet.create({
  reset: {
    minHeight: 52,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    marginTop: spacing.lg,
    borderRadius: 18,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
  resetText: { ...typography.callout, fontWeight: '600', color: colors.systemOrange },
  pressed: { opacity: 0.75 },
  busy: { opacity: 0.5 },
});
