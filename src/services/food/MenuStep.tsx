import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { Button } from '../../core/Button';
import { FCard } from '../../core/cards';
import { useNavigationDirection } from '../../core/direction';
import { useTranslation } from '../../core/i18n';
import type { FieldProps } from '../../core/FieldFrame';
import { idOf } from '../../core/idOf';
import { joinFacts } from '../../core/joinFacts';
import { listOf } from '../../core/listOf';
import { LoadedPart } from '../../core/LoadedPart';
import { ownWords } from '../../core/ownWords';
import { SoftBanner } from '../../core/SoftBanner';
import { colors, spacing, tinted, typography } from '../../core/theme';
import type { LoadStatus } from '../../core/useLoad';
import type { FoodMenuItem, FoodRestaurantMenu } from '../../gateway/endpoints/food';
import { OptionList } from './OptionList';
import type { Choice } from './orderRules';

interface MenuStepProps {
  restaurant: { name?: string } | undefined;
  menu: LoadStatus<FoodRestaurantMenu>;
  choice: Choice;
  problemAt: (name: keyof Choice) => Pick<FieldProps<never>, 'error' | 'reveal'>;
  onChange: (change: Partial<Choice>) => void;
  onBack: () => void;
  /** The buttons below the menu. */
  children: ReactNode;
}

export function MenuStep({
  restaurant,
  menu,
  choice,
  problemAt,
  onChange,
  onBack,
  children,
}: MenuStepProps) {
  const { t } = useTranslation();
  const { isRtl } = useNavigationDirection();
  return (
    <View style={styles.step}>
      <Button
        kind="outlined"
        icon={isRtl ? 'arrow-forward' : 'arrow-back'}
        label={t('food.changeRestaurant')}
        onPress={onBack}
      />
      {restaurant?.name ? (
        <SoftBanner
          icon="restaurant"
          color={colors.systemOrange}
          text={ownWords(restaurant.name)}
        />
      ) : null}
      <LoadedPart loaded={menu} accent={colors.systemOrange} failed={t('food.loadError')}>
        {({ foods, drinks }) => {
          const chosen = [nameIn(foods, choice.foodItemId), nameIn(drinks, choice.drinkItemId)];
          return (
            <>
              <OptionList
                title={t('food.pickFood')}
                options={listOf(foods)}
                empty={t('food.noFoodItems')}
                chosen={choice.foodItemId}
                onChoose={(foodItemId) => onChange({ foodItemId })}
                {...problemAt('foodItemId')}
              />
              <OptionList
                title={t('food.pickDrink')}
                options={listOf(drinks)}
                empty={t('food.noDrinkItems')}
                chosen={choice.drinkItemId}
                onChoose={(drinkItemId) => onChange({ drinkItemId })}
                {...problemAt('drinkItemId')}
              />
              {chosen.some((name) => name !== undefined) ? (
                <FCard style={tinted(colors.systemOrange)}>
                  <AppText style={styles.summary}>{t('food.orderSummary')}</AppText>
                  <AppText style={styles.restaurant}>{ownWords(restaurant?.name) || '—'}</AppText>
                  <AppText>{joinFacts(...chosen.map((name) => ownWords(name)))}</AppText>
                </FCard>
              ) : null}
            </>
          );
        }}
      </LoadedPart>
      {children}
    </View>
  );
}

/** Undefined for what is not on the menu. */
function nameIn(items: readonly FoodMenuItem[] | undefined, id: string): string | undefined {
  const item = id ? listOf(items).find((one) => idOf(one) === id) : undefined;
  return item && (item.name ?? '');
}

const styles = StyleSheet.create({
  step: { gap: spacing.md },
  summary: { ...typography.footnote, color: colors.secondaryLabel },
  restaurant: { ...typography.headline, fontWeight: '700' },
});
