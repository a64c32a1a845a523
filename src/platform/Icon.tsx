import { Ionicons } from '@react-native-vector-icons/ionicons';
import type { ComponentProps } from 'react';

export type IconName = ComponentProps<typeof Ionicons>['name'];

interface IconProps {
  name: IconName;
  size: number;
  color: string;
}

/** Drawn for the eye only: the label stands on the control around it. */
export function Icon(props: IconProps) {
  return <Ionicons {...props} accessible={false} importantForAccessibility="no" />;
}
