import glyphs from '@react-native-vector-icons/ionicons/glyphmaps/Ionicons.json';
import { createElement } from 'react';

export type IconName = keyof typeof glyphs;

interface IconProps {
  name: IconName;
  size: number;
  color: string;
}

/** Drawn for the eye only: the label stands on the control around it. */
export function Icon({ name, size, color }: IconProps) {
  return createElement(
    'span',
    {
      'aria-hidden': true,
      style: {
        fontFamily: 'Ionicons',
        fontSize: size,
        lineHeight: `${size}px`,
        width: size,
        height: size,
        color,
        userSelect: 'none',
        flexShrink: 0,
      },
    },
    String.fromCodePoint(glyphs[name]),
  );
}
