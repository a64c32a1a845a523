import type { RouteRow } from '../core/navigation/routeRow';
import { CEOMeetingScreen } from './meetings/CEOMeetingScreen';
import { MeetingRoomScreen } from './meetings/MeetingRoomScreen';
import { SportScreen } from './sport/SportScreen';
import { EvaluationFillScreen } from './evaluation/EvaluationFillScreen';
import { EvaluationListScreen } from './evaluation/EvaluationListScreen';
import { FoodOrderScreen } from './food/FoodOrderScreen';
import { FoodScreen } from './food/FoodScreen';
import { AiDataChatScreen } from './assistant/AiDataChatScreen';

declare module '../core/navigation/MainRoutes' {
  interface RouteParameters {
    Food: undefined;
    FoodOrder: { date: string; orderId?: string | null };
    Sport: undefined;
    MeetingRoom: undefined;
    CEOMeeting: undefined;
    Evaluation: undefined;
    EvaluationFill: {
      campaignId: string;
      sectionKey: string;
      subjectUserId: string;
      groupId?: string;
    };
    AiDataChat: { mode?: string; from?: string; dataset?: string } | undefined;
  }
}

export const servicesRoutes: readonly RouteRow[] = [
  { name: 'Evaluation', title: 'evaluation.title', screen: () => EvaluationListScreen },
  { name: 'EvaluationFill', title: 'evaluation.title', screen: () => EvaluationFillScreen },
  { name: 'Sport', title: 'nav.sport', screen: () => SportScreen },
  { name: 'MeetingRoom', title: 'nav.meetingRoom', screen: () => MeetingRoomScreen },
  { name: 'CEOMeeting', title: 'nav.ceoMeeting', screen: () => CEOMeetingScreen },
  { name: 'Food', title: 'nav.food', screen: () => FoodScreen },
  { name: 'FoodOrder', title: 'nav.food', screen: () => FoodOrderScreen },
  {
    name: 'AiDataChat',
    title: 'dataAssistant.title',
    screen: () => AiDataChatScreen,
    fullScreen: true,
  },
];
