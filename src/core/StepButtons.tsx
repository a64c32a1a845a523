import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from './Button';
import { useNavigationDirection } from './direction';
import { useTranslation } from './i18n';
import { Row } from './Row';
import { spacing } from './theme';

interface StepButtonsProps {
  /** Absent on the first step. */
  onBack?: () => void;
  backDisabled?: boolean;
  /** Absent on the last step. */
  onNext?: () => void;
  /** The button that sends the form, on the last step. */
  children: ReactNode;
}

/** The next button comes to stand where this one was, and a double press is still for this one. */
const DOUBLE_PRESS_MS = 350;

/** The ways back and on below a step of a form. */
export function StepButtons({ onBack, backDisabled, onNext, children }: StepButtonsProps) {
  const { t } = useTranslation();
  const { navChevronName } = useNavigationDirection();
  const [isMoving, setMoving] = useState(false);
  useEffect(() => {
    if (!isMoving) return undefined;
    const timer = setTimeout(() => setMoving(false), DOUBLE_PRESS_MS);
    return () => clearTimeout(timer);
  }, [isMoving]);
  const goOn = () => {
    setMoving(true);
    onNext?.();
  };
  return (
    <Row style={styles.buttons}>
      <View style={styles.back}>
        {onBack ? (
          <Button kind="plain" label={t('common.back')} disabled={backDisabled} onPress={onBack} />
        ) : null}
      </View>
      <View pointerEvents={isMoving ? 'none' : 'auto'} style={styles.next}>
        {onNext ? (
          <Button iconLast label={t('common.next')} icon={navChevronName} onPress={goOn} />
        ) : (
          children
        )}
      </View>
    </Row>
  );
}

const styles = StyleSheet.create({
  buttons: { gap: spacing.sm, marginTop: spacing.xs },
  back: { flex: 1 },
  next: { flex: 2 },
});
