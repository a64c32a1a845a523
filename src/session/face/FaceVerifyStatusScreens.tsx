import type { ReactNode } from 'react';
import { ActivityIndicator, ScrollView, View } from 'react-native';

import { AppText } from '../../core/AppText';
import { colors } from '../../core/theme';
import { Icon, type IconName } from '../../platform/Icon';
import { openAppSettings } from '../../platform/linking';
import { ActionButton } from './ActionButton';
import { styles } from './styles';
import type { FaceVerifyGateModel } from './useFaceVerifyGate';

interface MessageProps {
  icon: IconName;
  colour?: string;
  title: string;
  text: string;
  children?: ReactNode;
}

function Message({ icon, colour = colors.secondaryLabel, title, text, children }: MessageProps) {
  return (
    <ScrollView style={styles.statusScreen} contentContainerStyle={styles.statusContent}>
      <Icon name={icon} size={64} color={colour} />
      <AppText style={styles.statusTitle} accessibilityRole="header">
        {title}
      </AppText>
      <AppText style={styles.statusText}>{text}</AppText>
      <View style={styles.statusActions}>{children}</View>
    </ScrollView>
  );
}

const spinner = <ActivityIndicator size="large" color={colors.systemGreen} />;

export function FaceVerifyStatusScreens({ gate }: { gate: FaceVerifyGateModel }) {
  const { t, screenState, isPending, isRejected } = gate;

  if (screenState === 'permission') {
    return (
      <Message
        icon="camera-outline"
        title={t('faceVerify.cameraPermission')}
        text={t('faceVerify.cameraPermissionMessage')}
      >
        <ActionButton
          label={t('faceVerify.grantPermission')}
          onPress={() => void gate.requestPermission()}
        />
        <ActionButton
          label={t('common.settings')}
          onPress={() => void openAppSettings()}
          secondary
        />
      </Message>
    );
  }
  if (screenState === 'loading') {
    return (
      <View style={[styles.statusScreen, styles.centred]}>
        {spinner}
        <AppText style={styles.statusText}>{t('faceVerify.loading')}</AppText>
      </View>
    );
  }
  if (screenState === 'ready' && isPending) {
    return (
      <Message
        icon="time-outline"
        colour={colors.systemGreen}
        title={t('faceVerify.verifyTitle')}
        text={t('faceVerify.requestSentMessage')}
      >
        {spinner}
        <CheckAgainButton gate={gate} />
      </Message>
    );
  }
  if (screenState === 'ready' && isRejected) {
    const tryAgain = () => {
      gate.setApprovalStatus(null);
      gate.setError('');
      gate.setRequestSent(false);
    };
    return (
      <Message
        icon="close-circle-outline"
        colour={colors.systemRed}
        title={t('faceVerify.requestRejected')}
        text={t('faceVerify.requestRejected')}
      >
        <CheckAgainButton gate={gate} />
        <ActionButton label={t('faceVerify.tryAgain')} onPress={tryAgain} />
      </Message>
    );
  }
  return (
    <Message
      icon="camera-outline"
      title={t('faceVerify.noCamera')}
      text={t('faceVerify.noCameraMessage')}
    />
  );
}

function CheckAgainButton({ gate }: { gate: FaceVerifyGateModel }) {
  return (
    <ActionButton
      label={gate.t('faceVerify.alreadyRegisteredButton')}
      onPress={() => gate.syncExistingEnrollment({ fromButton: true })}
      disabled={gate.syncingExisting}
      secondary
    />
  );
}
