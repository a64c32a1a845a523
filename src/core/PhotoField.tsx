import { pickImages } from '../platform/photoLibrary';
import type { PickedItem, PickOptions } from '../platform/photoTypes';
import { WordlessFailure } from '../platform/wordlessFailure';
import { Button } from './Button';
import { confirmRemoval } from './confirm';
import { FieldFrame, type FieldProps } from './FieldFrame';
import { Photo } from './Photo';
import { colors } from './theme';
import { useSend } from './useSend';

interface PhotoFieldProps extends FieldProps<string> {
  addLabel: string;
  changeLabel?: string;
  /** Stands on the button that takes the photo away, which asks first. */
  removeLabel: string;
  /** Where the question says more than the button. */
  removeQuestion?: string;
  pick?: Partial<PickOptions>;
  /** A six-digit hex colour. */
  accent?: string;
}

/** One photo from the phone's library. Its value is a data URL; empty for none. */
export function PhotoField({
  value,
  onChange,
  addLabel,
  changeLabel = addLabel,
  removeLabel,
  removeQuestion = removeLabel,
  pick,
  accent,
  disabled,
  ...frame
}: PhotoFieldProps) {
  const { busy, send } = useSend();
  const pickPhoto = async () => {
    const [photo] = await pickImages({
      media: 'photo',
      quality: 0.7,
      ...pick,
      limit: 1,
      base64: true,
    });
    if (photo) onChange(dataUrlOf(photo));
  };
  const askToRemove = () => confirmRemoval(removeQuestion, () => onChange(''));
  return (
    <FieldFrame {...frame}>
      {value ? <Photo uri={value} label={frame.label} /> : null}
      <Button
        kind="tinted"
        icon="image-outline"
        accent={accent}
        label={value ? changeLabel : addLabel}
        busy={busy}
        disabled={disabled}
        onPress={() => void send(pickPhoto)}
      />
      {value ? (
        <Button
          kind="plain"
          accent={colors.systemRed}
          label={removeLabel}
          disabled={disabled || busy}
          onPress={askToRemove}
        />
      ) : null}
    </FieldFrame>
  );
}

/** Throws for what brought no content along, such as a video. */
export function dataUrlOf({ type = 'image/jpeg', base64 }: PickedItem): string {
  if (!base64) throw new WordlessFailure();
  return `data:${type};base64,${base64}`;
}
