import { useEffect, useRef, useState } from 'react';
import { Button } from '../../../core/Button';
import { useTranslation, type Translate } from '../../../core/i18n';
import { colors } from '../../../core/theme';
import { unawaited } from '../../../core/unawaited';
import { useSend } from '../../../core/useSend';
import { nativeModule } from '../../../platform/nativeModules';
import { hasPermission, requestPermission } from '../../../platform/permissions';
import { voiceBriefOf, type VoiceBrief } from './draft';

interface LegalVoiceCaptureProps {
  onAudio: (brief: VoiceBrief) => void;
  /** While a stopped recording is on its way, which must not be left behind. */
  onStopping: (isStopping: boolean) => void;
  busy: boolean;
  /** A six-digit hex colour. */
  accent?: string;
}

/** Records from one press to the next. */
export function LegalVoiceCapture({
  onAudio,
  onStopping,
  busy,
  accent = colors.systemIndigo,
}: LegalVoiceCaptureProps) {
  const { t } = useTranslation();
  const { busy: isWaiting, send } = useSend();
  const [elapsedMs, setElapsedMs] = useState<number>();
  const isRecording = elapsedMs !== undefined;
  const isShown = useRef(true);

  useEffect(() => {
    if (!isRecording) return undefined;
    const timer = setInterval(() => setElapsedMs((before = 0) => before + 1000), 1000);
    return () => clearInterval(timer);
  }, [isRecording]);
  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
      cancelRecording();
    };
  }, []);

  /** Nobody wants to hear of it once the step was left. */
  const whileShown = (work: () => Promise<void>) =>
    send(
      () =>
        work().catch((failure: unknown) => {
          if (isShown.current) throw failure;
        }),
      { failed: t('legal.voice.failed') },
    );

  const start = () =>
    whileShown(async () => {
      if (!(await mayRecord(t))) throw new Error(t('legal.voice.micDenied'));
      const recorder = nativeModule('FarmVoiceRecorder');
      if (!recorder?.start || !recorder.stop) throw new Error(t('legal.voice.unavailable'));
      if (!isShown.current) return;
      await recorder.start();
      if (isShown.current) setElapsedMs(0);
      else cancelRecording();
    });

  const stop = () =>
    whileShown(async () => {
      setElapsedMs(undefined);
      onStopping(true);
      try {
        const brief = voiceBriefOf(await nativeModule('FarmVoiceRecorder')?.stop?.());
        if (!brief) throw new Error(t('legal.voice.empty'));
        onAudio(brief);
      } finally {
        onStopping(false);
      }
    });

  return isRecording ? (
    <Button
      accent={colors.systemRed}
      icon="stop-circle-outline"
      label={`${t('legal.voice.stop')} · ${clockOf(elapsedMs)}`}
      disabled={busy}
      onPress={() => void stop()}
    />
  ) : (
    <Button
      kind="tinted"
      accent={accent}
      icon="mic-outline"
      label={t('legal.voice.record')}
      busy={busy || isWaiting}
      onPress={() => void start()}
    />
  );
}

const cancelRecording = () => unawaited(() => nativeModule('FarmVoiceRecorder')?.cancel?.());

async function mayRecord(t: Translate): Promise<boolean> {
  if (await hasPermission('microphone')) return true;
  const answer = await requestPermission('microphone', {
    title: t('legal.voice.micPermissionTitle'),
    message: t('legal.voice.micPermissionMessage'),
    buttonPositive: t('common.ok'),
    buttonNegative: t('common.cancel'),
  });
  return answer === 'granted';
}

function clockOf(elapsedMs: number): string {
  const seconds = Math.floor(elapsedMs / 1000);
  return `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;
}
