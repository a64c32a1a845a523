import { colors } from '../core/theme';

export const PM_ACCENT: string = colors.systemBlue;

/** The colour of a board: the kit appends its opacity, so anything but a hex colour won't do. */
export const accentOf = ({ background = '' }: { background?: string } = {}): string =>
  /^#[0-9a-f]{6}$/i.test(background) ? background : PM_ACCENT;
