/*
 * Shows one lunch day as a card: a head with status, date, restaurants and a hint, and below it
 * the orders already placed. What may be done is read from the LunchDay, whose `status`,
 * `disabled`, `canAdd` and `canCancel` are worked out before it gets here. The card keeps no state
 * and makes no request; presses go to the parent through callbacks, with an order's id where one
 * order is meant. `busyId` comes back down to mark the row being cancelled.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { buttonA11y } from '../../core/a11y';
import { ActionRow } from '../../core/ActionRow';
import { AppText } from '../../core/AppText';
import { Button } from '../../core/Button';
import { FCard, FPill } from '../../core/cards';
import { formatDate, weekdayName } from '../../core/dates';
import { useNavigationDirection } from '../../core/direction';
import { useTranslation, type TextKey } from '../../core/i18n';
import { IconButton } from '../../core/IconButton';
import { idOf } from '../../core/idOf';
import { joinFacts } from '../../core/joinFacts';
import { listOf } from '../../core/listOf';
import { ownWords } from '../../core/ownWords';
import { Row } from '../../core/Row';
import { colors, spacing, tint, tintBorder, typography } from '../../core/theme';
import type { FoodOrderRecord, FoodReference } from '../../gateway/endpoints/food';
import { Icon, type IconName } from '../../platform/Icon';
import { ordersNotLoaded } from './errorMessage';
import type { FoodDayStatus, LunchDay } from './orders';

/**
 * The colour is used for the stripe, the status pill and the hint alike, so a day reads as one
 * signal. Typing it as a Record over FoodDayStatus makes the compiler ask for an entry when a
 * status is added.
 */
const STATUSES: Readonly<Record<FoodDayStatus, { icon: IconName; color: string; text: TextKey }>> =
  {
    blocked: { icon: 'ban-outline', color: colors.systemRed, text: 'food.status_blocked' },
    ordered: { icon: 'checkmark-circle', color: colors.systemGreen, text: 'food.status_ordered' },
    partial: { icon: 'add-circle-outline', color: colors.systemBlue, text: 'food.status_partial' },
    open: { icon: 'time-outline', color: colors.systemOrange, text: 'food.status_open' },
    closed: {
      icon: 'lock-closed-outline',
      color: colors.tertiaryLabel,
      text: 'food.status_closed',
    },
  };

/**
 * The callbacks differ in what they open: `onOpen` is for the day as a whole, `onOpenOrder` for
 * one placed order and `onAdd` for a further one.
 */
interface DayCardProps {
  day: LunchDay;
  /** Whether `day` holds them; it may be ordered already when not. */
  areOrdersKnown: boolean;
  /**
   * Adds the badge and the tinted card, and puts the badge text first in the spoken label.
   */
  isToday: boolean;
  /**
   * Shown only in the hint of a closed day.
   */
  deadline: string;
  /** The order that is being cancelled. */
  busyId: string | undefined;
  /**
   * Pressing the head; unavailable when `day.disabled` is set.
   */
  onOpen: () => void;
  onOpenOrder: (id: string) => void;
  /**
   * Reached only from the button under the orders, so a day without orders is ordered through its
   * head instead.
   */
  onAdd: () => void;
  onCancel: (id: string) => void;
}

export function DayCard({
  day,
  areOrdersKnown,
  isToday,
  deadline,
  busyId,
  onOpen,
  onOpenOrder,
  onAdd,
  onCancel,
}: DayCardProps) {
  const { t, i18n } = useTranslation();
  const { navChevronName } = useNavigationDirection();
  // Looked up by status alone, so a day whose orders are unknown still gets the look of the status
  // it was given; the hint has to tell the difference.
  const { icon, color, text } = STATUSES[day.status];
  const weekday = weekdayName(day.date, i18n.language);
  const date = formatDate(day.date, i18n.language) || '—';
  // Falls back to the "no restaurants" text when joining the names leaves nothing, as with an
  // empty plan.
  const restaurants =
    joinFacts(...listOf(day.plan.restaurantIds).map(({ name }) => ownWords(name))) ||
    t('food.noRestaurants');
  // Can be called above its definition because function declarations are hoisted; what it reads,
  // `t`, `areOrdersKnown` and `deadline`, is already set at this point.
  const hint = hintOf(day);

  function hintOf({ status }: LunchDay): string {
    // Has to come first. When the orders can't be read, FoodScreen passes an empty list, so the
    // status may say 'open' for a day that has an order, and "tap to order" would mislead.
    if (!areOrdersKnown) return ordersNotLoaded();
    if (status === 'closed') return t('food.orderClosedHint', { time: deadline });
    // The statuses 'ordered', 'partial' and 'blocked' get an empty hint, and the hint line is then
    // left out.
    return status === 'open' ? t('food.tapToOrder') : '';
  }

  return (
    <FCard style={[styles.card, isToday && styles.today]}>
      <Row style={styles.columns}>
        <View style={[styles.stripe, { backgroundColor: color }]} />
        <View style={styles.content}>
          <Pressable
            {...buttonA11y(
              [isToday && t('food.todayBadge'), weekday, date, t(text), restaurants, hint],
              {
                disabled: day.disabled,
              },
            )}
            disabled={day.disabled}
            onPress={onOpen}
            style={({ pressed }) => [styles.head, pressed && styles.pressed]}
          >
            <Row style={styles.marks}>
              <Row style={[styles.status, { backgroundColor: tint(color) }]}>
                <Icon name={icon} size={14} color={color} />
                <AppText style={[styles.statusText, { color }]}>{t(text)}</AppText>
              </Row>
              {isToday ? <FPill label={t('food.todayBadge')} color={colors.systemOrange} /> : null}
            </Row>
            <Row style={styles.title}>
              <View style={styles.texts}>
                <Row style={styles.dates}>
                  <AppText style={styles.weekday}>{weekday}</AppText>
                  <AppText style={styles.date}>{date}</AppText>
                </Row>
                <AppText numberOfLines={2} style={styles.restaurants}>
                  {restaurants}
                </AppText>
                {hint ? <AppText style={[styles.hint, { color }]}>{hint}</AppText> : null}
              </View>
              {day.disabled ? null : (
                <Icon name={navChevronName} size={18} color={colors.tertiaryLabel} />
              )}
            </Row>
          </Pressable>
          {day.orders.length > 0 ? (
            <View style={styles.orders}>
              <AppText style={styles.ordersTitle}>
                {t('food.yourOrders', { count: day.orders.length, max: day.max })}
              </AppText>
              {day.orders.map((order, index) => (
                <OrderRow
                  key={index}
                  order={order}
                  isBusy={busyId !== undefined && busyId === idOf(order)}
                  onPress={day.status === 'blocked' ? undefined : onOpenOrder}
                  onCancel={day.canCancel ? onCancel : undefined}
                />
              ))}
              {day.canAdd ? (
                <Button
                  kind="tinted"
                  icon="add"
                  accent={colors.systemOrange}
                  label={t('food.addAnotherOrder', { remaining: day.remaining })}
                  onPress={onAdd}
                />
              ) : null}
            </View>
          ) : null}
        </View>
      </Row>
    </FCard>
  );
}

/**
 * A reference may be a bare id instead of an object. That, a missing reference and one without a
 * name all give '', which lets callers choose their own fallback with `||`.
 */
const nameOf = (reference: FoodReference | undefined): string =>
  (typeof reference === 'object' && reference?.name) || '';

interface OrderRowProps {
  order: FoodOrderRecord;
  /**
   * True only for the order whose id equals `busyId`, so the other rows show no progress while one
   * is being cancelled.
   */
  isBusy: boolean;
  /**
   * Left out on a blocked day: the order can be read but not opened.
   */
  onPress?: (id: string) => void;
  /**
   * Left out when the day doesn't allow cancelling, and the trash button goes with it.
   */
  onCancel?: (id: string) => void;
}

/**
 * One placed order: the restaurant as title, food and drink as detail. Opening and cancelling are
 * separate buttons side by side, so the bin doesn't open the order.
 */
function OrderRow({ order, isBusy, onPress, onCancel }: OrderRowProps) {
  const { t } = useTranslation();
  const id = idOf(order);
  const restaurant = nameOf(order.restaurantId) || '—';
  // A missing food shows as a dash but a missing drink stays empty, so an order without a drink
  // doesn't look incomplete.
  const meal = [nameOf(order.foodItemId) || '—', nameOf(order.drinkItemId)];
  return (
    <Row style={styles.orderRow}>
      <View style={styles.order}>
        <ActionRow
          icon="restaurant-outline"
          color={colors.systemOrange}
          title={ownWords(restaurant)}
          detail={joinFacts(...meal.map((name) => ownWords(name)))}
          onPress={onPress && (() => onPress(id))}
        />
      </View>
      {onCancel ? (
        <IconButton
          icon="trash-outline"
          label={t('food.cancelOrder')}
          color={colors.systemRed}
          busy={isBusy}
          onPress={() => onCancel(id)}
        />
      ) : null}
    </Row>
  );
}

/**
 * The card drops its own padding so that the coloured stripe reaches the edge, and `overflow:
 * 'hidden'` clips the stripe to the card's corners. `alignItems: 'stretch'` on the columns gives
 * it the full height. Head and orders therefore bring their own padding.
 */
const styles = StyleSheet.create({
  card: { padding: 0, overflow: 'hidden' },
  today: {
    borderColor: tintBorder(colors.systemOrange),
    backgroundColor: tint(colors.systemOrange),
  },
  columns: { alignItems: 'stretch' },
  stripe: { width: 4 },
  content: { flex: 1 },
  head: { gap: spacing.xs, padding: spacing.md },
  pressed: { opacity: 0.7 },
  marks: { flexWrap: 'wrap', gap: spacing.xs },
  status: { gap: 6, paddingHorizontal: 10, paddingVertical: 4, borderRadius: 999 },
  statusText: { ...typography.caption1, fontWeight: '700' },
  title: { gap: spacing.xs },
  texts: { flex: 1 },
  dates: { flexWrap: 'wrap', alignItems: 'baseline', columnGap: spacing.xs },
  weekday: { ...typography.headline, fontWeight: '700' },
  date: { ...typography.footnote, color: colors.secondaryLabel },
  restaurants: { ...typography.footnote, color: colors.secondaryLabel },
  hint: { ...typography.footnote, fontWeight: '600' },
  orders: {
    gap: spacing.xs,
    paddingBottom: spacing.md,
    paddingHorizontal: spacing.md,
    borderTopWidth: 1,
    borderTopColor: colors.separator,
  },
  ordersTitle: {
    ...typography.footnote,
    paddingTop: spacing.sm,
    color: colors.tertiaryLabel,
  },
  // The rows bring a margin of their own.
  orderRow: { marginHorizontal: -spacing.md },
  order: { flex: 1 },
});
