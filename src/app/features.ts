import type { Feature } from '../core/feature';
import { attendance } from '../attendance/feature';
import { bugReports } from '../bugReports/feature';
import { chat } from '../chat/feature';
import { finance } from '../finance/feature';
import { fisheries } from '../fisheries/feature';
import { games } from '../games/feature';
import { home } from '../home/feature';
import { leave } from '../leave/feature';
import { letters } from '../letters/feature';
import { legal } from '../letters/legal/feature';
import { missions } from '../missions/feature';
import { notifications } from '../notifications/feature';
import { paging } from '../paging/feature';
import { pairing } from '../pairing/feature';
import { predictions } from '../predictions/feature';
import { projects } from '../projects/feature';
import { receipts } from '../receipts/feature';
import { services } from '../services/feature';
import { session } from '../session/feature';
import { settings } from '../settings/feature';
import { updates } from '../updates/feature';

/** Everything the app consists of; the signed-in app opens on the first route. */
export const FEATURES: readonly Feature[] = [
  home,
  attendance,
  session,
  settings,
  updates,
  pairing,
  bugReports,
  notifications,
  paging,
  missions,
  leave,
  finance,
  receipts,
  letters,
  legal,
  chat,
  services,
  games,
  predictions,
  projects,
  fisheries,
];
