/*
 * Lets the user order lunch for one day in two steps, restaurant then menu, and change or cancel
 * an order placed before. The day's plan, the eligibility and the user's own orders load first;
 * the menu loads for whichever restaurant is chosen. Choice and step come from the user once
 * touched and from the edited order until then. Saving checks the choice, writes it, then
 * announces the FOOD event and leaves the screen; cancelling ends the same way.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { Button } from '../../core/Button';
import { FCard } from '../../core/cards';
import { formatDate } from '../../core/dates';
import { AppEvent, emitAppEvent } from '../../core/events';
import { useTranslation } from '../../core/i18n';
import { Fresh } from '../../core/Fresh';
import { idOf } from '../../core/idOf';
import { listOf } from '../../core/listOf';
import { LoadedScreen } from '../../core/LoadedScreen';
import type { ScreenProps } from '../../core/navigation/MainRoutes';
import { useLeaveScreen } from '../../core/navigation/useLeaveScreen';
import { added, changed } from '../../core/proofs';
import { toldWith } from '../../core/refreshWith';
import { SoftBanner } from '../../core/SoftBanner';
import { StepBar } from '../../core/StepBar';
import { colors, spacing, typography } from '../../core/theme';
import { useProblems } from '../../core/useDraft';
import { useLoad } from '../../core/useLoad';
import { useWrite } from '../../core/useWrite';
import { api } from '../../gateway/api';
import type { FoodOrderRecord, FoodOrderRequest } from '../../gateway/endpoints/food';
import { foodErrorMessage, ordersNotLoaded } from './errorMessage';
import { MenuStep } from './MenuStep';
import { OptionList } from './OptionList';
import {
  choiceOf,
  closedReason,
  deadlineOf,
  NO_CHOICE,
  offeredRestaurants,
  orderProblems,
  type Choice,
} from './orderRules';
import { readOwnOrders, useCancelOrder, type OwnOrders } from './ownOrders';

type Step = 'restaurant' | 'menu';

/** Lunch of one day: ordered, changed or cancelled. */
export function FoodOrderScreen({ route }: ScreenProps<'FoodOrder'>) {
  const { date, orderId } = route.params;
  // FoodScreen sends null for a new order. It becomes '' here, so the form can tell new from
  // edited by whether `orderId` is truthy.
  const id = orderId ?? '';
  // What was chosen for another day or order must not stay.
  return <OrderForm key={`${date} ${id}`} date={date} orderId={id} />;
}

/** `orderId` is empty for a new order. */
function OrderForm({ date, orderId }: { date: string; orderId: string }) {
  const { t, i18n } = useTranslation();
  const { goBack } = useLeaveScreen();
  // Both ends are the same day, so the plan and the user's orders are asked for this day alone.
  const dayFilter = { from: date, to: date };

  // The answer is a list even for one day; its first entry is taken, or null when there is none.
  const plan = useLoad(
    async () => listOf((await api.getFoodAvailableDays(dayFilter)).data)[0] ?? null,
    { once: true },
  );
  const eligibility = useLoad(async () => (await api.getFoodOrderEligibility({ date })).data, {
    once: true,
  });
  const own = useLoad(() => readOwnOrders(dayFilter), { once: true });

  // Until the user chooses, the order that is being changed speaks; it may arrive late.
  const [ownChoice, setChoice] = useState<Choice>();
  // Undefined until the user moves between steps, which leaves the starting step to be derived
  // below.
  const [ownStep, setStep] = useState<Step>();
  // The check for '' keeps a new order from matching any record, whatever id that record has.
  const isEdited = (order: FoodOrderRecord) => orderId !== '' && idOf(order) === orderId;
  const editedIn = ({ orders }: OwnOrders) => orders.find(isEdited);
  const edited = own.data && editedIn(own.data);
  // The user's own choice wins over the loaded order, so a reload of `own` doesn't overwrite what
  // was picked. The first change on the menu copies the edited order's values into state along
  // with it.
  const choice = ownChoice ?? (edited ? choiceOf(edited) : NO_CHOICE);
  // An edited order opens on its menu, as its restaurant is already known; a new one starts with
  // the restaurants.
  const step = ownStep ?? (edited ? 'menu' : 'restaurant');

  const { restaurantId } = choice;
  // Keyed by restaurant, so another choice loads another menu. With no restaurant yet, it gives an
  // empty menu without a request.
  const menu = useLoad(
    async () => (restaurantId && (await api.getFoodRestaurantMenu(restaurantId)).data) || {},
    { key: restaurantId, once: true },
  );

  // Judges the current choice against the loaded menu. `check` decides whether `save` may go on,
  // and `problemAt` lets MenuStep show what is wrong.
  const { problemAt, check } = useProblems(() => orderProblems(choice, menu.data));

  const day = {
    plan: plan.data,
    eligibility: eligibility.data,
    orders: own.data?.orders,
    isNew: !orderId,
  };
  // An empty string means the day is open. Any other text is shown as the banner, disables
  // confirming and hides the cancel button.
  const closed = closedReason(t, day);
  const dateText = formatDate(date, i18n.language) || '—';

  const { busy: isSaving, write } = useWrite('lunch', own);
  // The event goes out before leaving, because FoodScreen's loads are tied to it and its list
  // still holds the cancelled order.
  const { busy: isCancelling, cancel } = useCancelOrder(own, () => {
    emitAppEvent(AppEvent.FOOD, { action: 'cancel' });
    goBack();
  });
  // Either action locks the options and both buttons, so a save and a cancel can't be started over
  // each other. The separate flags only choose which button shows progress.
  const busy = isSaving || isCancelling;

  const save = async () => {
    if (!check()) return;
    // Taken once per save, so the request, the correction and the proof all speak of the same
    // values.
    const order = { date, ...choice };
    // The proof differs by case: an edited order is looked up by its id and must hold the new
    // choice, while a new order has no id yet and is recognised among the day's orders by its
    // content.
    const saved = await write({
      key: orderId,
      request: () => (orderId ? api.updateFoodOrder(orderId, order) : api.createFoodOrder(order)),
      // Sends the same content as an update to the order with the given id.
      correct: (id) => api.updateFoodOrder(id, order),
      proof: orderId
        ? changed(editedIn, (now) => holds(now, order))
        : added(ordersOf, order, holds),
      done: t('food.submitSuccess'),
      failed: (failure) => foodErrorMessage(t, failure),
    });
    // Without a saved result the form stays open with the choice intact, and no event is sent.
    if (!saved) return;
    emitAppEvent(AppEvent.FOOD, { action: 'submit' });
    goBack();
  };

  return (
    <LoadedScreen
      isForm
      lead={{
        title: t(orderId ? 'food.editOrder' : 'food.newOrder'),
        subtitle: dateText,
        icon: 'fast-food',
        accent: colors.systemOrange,
      }}
      loaded={toldWith(plan, eligibility, own)}
      failed={own.error === undefined ? t('food.loadDaysError') : ordersNotLoaded()}
    >
      {() => (
        <View style={styles.content}>
          <FCard style={styles.day}>
            <AppText style={styles.date}>{dateText}</AppText>
            {eligibility.data ? (
              <AppText style={styles.deadline}>
                {t('food.deadlineHintDynamic', { time: deadlineOf(eligibility.data) })}
              </AppText>
            ) : null}
          </FCard>
          {closed ? (
            <SoftBanner icon="warning-outline" color={colors.systemOrange} text={closed} />
          ) : null}
          <StepBar
            numbered
            accent={colors.systemOrange}
            steps={[{ label: t('food.stepRestaurant') }, { label: t('food.stepMenu') }]}
            current={step === 'restaurant' ? 0 : 1}
          />
          {/* What is chosen while an order is on its way would seem ordered. */}
          <View pointerEvents={busy ? 'none' : 'auto'}>
            <Fresh key={step}>
              {step === 'restaurant' ? (
                <OptionList
                  title={t('food.pickRestaurant')}
                  options={offeredRestaurants(day)}
                  empty={t('food.noRestaurants')}
                  chosen={restaurantId}
                  onChoose={(id) => {
                    // Starts again from NO_CHOICE, so nothing picked from the previous
                    // restaurant's menu is carried over. Picking the same restaurant again clears
                    // the meal too.
                    setChoice({ ...NO_CHOICE, restaurantId: id });
                    setStep('menu');
                  }}
                />
              ) : (
                <MenuStep
                  restaurant={listOf(plan.data?.restaurantIds).find(
                    (one) => idOf(one) === restaurantId,
                  )}
                  menu={menu}
                  choice={choice}
                  problemAt={problemAt}
                  onChange={(change) => setChoice({ ...choice, ...change })}
                  onBack={() => setStep('restaurant')}
                >
                  <Button
                    accent={colors.systemOrange}
                    label={t('food.confirmOrder')}
                    busy={isSaving}
                    disabled={busy || closed !== ''}
                    onPress={() => void save()}
                  />
                  {orderId && !closed ? (
                    <Button
                      kind="outlined"
                      accent={colors.systemRed}
                      label={t('food.cancelOrder')}
                      busy={isCancelling}
                      disabled={busy}
                      onPress={() => cancel(orderId)}
                    />
                  ) : null}
                </MenuStep>
              )}
            </Fresh>
          </View>
        </View>
      )}
    </LoadedScreen>
  );
}

const ordersOf = ({ orders }: OwnOrders) => orders;

/**
 * Compares as JSON text, so the order of keys counts: {"a":1,"b":2} and {"b":2,"a":1} would
 * differ. `choiceOf` and NO_CHOICE must therefore list the same keys in the same order; spreading
 * changes over a choice keeps that order. The date is left out because the choice doesn't contain
 * it.
 */
const holds = (order: FoodOrderRecord, { date: _date, ...wanted }: FoodOrderRequest) =>
  JSON.stringify(choiceOf(order)) === JSON.stringify(wanted);

const styles = StyleSheet.create({
  content: { gap: spacing.md, paddingTop: spacing.md },
  day: { gap: 2 },
  date: { ...typography.headline, fontWeight: '700' },
  deadline: { ...typography.footnote, color: colors.secondaryLabel },
});
