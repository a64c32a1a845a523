import { useNavigation, type NavigationProp, type RouteProp } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

/** Plain data only, so that the navigation state can always be copied and compared. */
export type PlainValue =
  string | number | boolean | null | undefined | PlainValue[] | { [name: string]: PlainValue };
export type PlainRecord = { [name: string]: PlainValue };

/** A leave request that nobody reviewed in time, to be filed again. */
export type LeavePrefill = {
  leaveType?: string;
  leaveCategory?: string;
  reason?: string;
  managerId?: string;
  successorId?: string;
  fromDate?: string;
  toDate?: string;
  fromTime?: string;
  toTime?: string;
};

export type ReceiptUpload = {
  rowIndex: number;
  url: string;
  field: string;
  draftRows: PlainRecord[];
};

export type FarmSection =
  | 'workflow'
  | 'identity'
  | 'status'
  | 'card'
  | 'plans'
  | 'inspections'
  | 'ponds'
  | 'inventory'
  | 'shop'
  | 'harvests'
  | 'tonnage'
  | 'labs'
  | 'contracts';

/** Every route of the signed-in app, in the order of the stack, with its parameters. */
export type MainRoutes = {
  Home: undefined;
  Chats: undefined;
  Attendance: undefined;
  Page: undefined;
  Settings: undefined;
  Changelog: undefined;
  HomeCustomize: undefined;
  AttendanceToday: undefined;
  Mission: undefined;
  MissionBucket: { bucket?: string; title?: string } | undefined;
  Leave: undefined;
  LeaveRequests: undefined;
  LeaveCreate: { prefill?: LeavePrefill } | undefined;
  Food: undefined;
  FoodOrder: { date: string; orderId?: string | null };
  Sport: undefined;
  Projects: undefined;
  ProjectBoard: { boardId: string; boardName?: string };
  ProjectCard: { cardId: string; boardId?: string; boardType?: string; listStageKey?: string };
  ExportLicense: undefined;
  Finance: undefined;
  FinanceRequests: { mode?: string } | undefined;
  FinanceCreate: undefined;
  FinanceApproverDesk: undefined;
  FinanceApproverPerson: { userId: string; userName?: string; highlightId?: string };
  Telecom: undefined;
  TelecomRequests: undefined;
  TelecomCreate: undefined;
  Legal: undefined;
  LegalCreate: undefined;
  LegalDetail: { id: string };
  MeetingRoom: undefined;
  CEOMeeting: undefined;
  Call: undefined;
  PettyCash: undefined;
  PettyCashDetail: { accountId: string; receiptBase64?: string };
  Budget: undefined;
  ReceiptCamera:
    | {
        missionId?: string;
        category?: string;
        rowIndex?: number;
        field?: string;
        draftRows?: PlainRecord[];
        accountId?: string;
      }
    | undefined;
  MissionCreate: { missionId?: string; resubmitFromId?: string } | undefined;
  MissionDetail: { missionId: string; receiptUpload?: ReceiptUpload };
  MissionAccounting: { employeeId?: string; employeeName?: string } | undefined;
  Evaluation: undefined;
  EvaluationFill: {
    campaignId: string;
    sectionKey: string;
    subjectUserId: string;
    groupId?: string;
  };
  MissionPrint: { missionId: string };
  FinancePrint: { advanceId: string };
  MissionTicket: { missionId: string };
  Game: undefined;
  TableSoccer: undefined;
  EndlessRunner: undefined;
  Predictions: undefined;
  PredictionsBucket: { bucket?: string; title?: string } | undefined;
  PredictionCompetition: { competitionId: string; title?: string };
  BugReport: undefined;
  Correspondence: undefined;
  CorrespondenceBucket: { folder?: string } | undefined;
  CorrespondenceDetail: { letterId: string; folder?: string };
  CorrespondenceCompose: { letterId?: string; replyMode?: boolean } | undefined;
  CorrespondencePrint: { letterId: string };
  SignatureDraw: undefined;
  DesktopPairing: { pairingId?: string; code?: string; deviceName?: string } | undefined;
  QrAttendance: undefined;
  CompanyWifi: undefined;
  OutgoingCall: { callId: string; mediaType?: string };
  IncomingCall: undefined;
  ActiveCall: undefined;
  AiDataChat: { mode?: string; from?: string; dataset?: string } | undefined;
  Fisheries: undefined;
  FisheriesFarms: undefined;
  FisheriesFarmNew: undefined;
  FisheriesReports: undefined;
  FisheriesExports: undefined;
  FisheriesFarm: { farmId: string };
  FisheriesFarmSection: { farmId: string; section?: FarmSection };
  FisheriesTonnageForm: { farmId: string; estimateId?: string };
  FisheriesPondForm: { farmId: string; pondIndex?: number | string };
  FisheriesInventoryForm: { farmId: string };
  FisheriesShopSend: {
    farmId: string;
    lineId: string;
    fishWeightGrams?: number;
    amountTons?: number;
    fishType?: string;
  };
  FisheriesShops: undefined;
  FisheriesShopDetail: { farmId: string; shipmentId: string; item: PlainRecord };
  FisheriesInspectionForm: { farmId: string; inspectionId?: string };
  FisheriesLabForm: { farmId: string; labId?: string };
  FisheriesLabRoundDetail: { farmId: string; roundId: string };
  FisheriesContractForm: {
    farmId: string;
    contractId?: string;
    copyFromId?: string;
    linkInspectionId?: string;
  };
  FisheriesPlanForm: { farmId: string; planId?: string };
  FisheriesPlanDetail: { farmId: string; planId: string };
  ProcessingHub: undefined;
  ProcessingFactoryForm: { factoryId?: string } | undefined;
  ProcessingFactory: { factoryId: string; name?: string };
  ProcessingSessionForm: { factoryId: string; sessionId?: string };
  ProcessingSession: { factoryId: string; sessionId: string };
  FisheriesRecordDetail: {
    farmId: string;
    kind: 'inspection' | 'contract' | 'tonnage' | 'pond';
    recordId?: string;
    pondIndex?: number | string;
  };
  FisheriesPlanTruckDetail: { farmId: string; planId: string; truckIndex?: number };
  FisheriesLabFiles: undefined;
  ChatRoom: { conversationId: string; title?: string };
  NewChat: undefined;
  CreateGroup: undefined;
  GroupCall: { groupCallId: string; title?: string };
};

export type RouteName = keyof MainRoutes;

/** What a screen of the main stack receives. */
export interface ScreenProps<Name extends RouteName> {
  navigation: NativeStackNavigationProp<MainRoutes, Name>;
  route: RouteProp<MainRoutes, Name>;
}

export function useMainNavigation(): NativeStackNavigationProp<MainRoutes> {
  return useNavigation<NavigationProp<MainRoutes>>() as NativeStackNavigationProp<MainRoutes>;
}
