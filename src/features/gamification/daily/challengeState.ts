import { type DailyCase, readDailyCase } from "@/backend/ai/dailyChallenge";
import type { UnknownRecord } from "@/lib/json";
import { numberOf, readList, textOf } from "@/lib/looseValues";

/** These belong to the device, and outlast a change of user. The time is local. */
export interface ReminderSettings {
  notificationHour: number;
  notificationMinute: number;
  notificationsEnabled: boolean;
}

export interface DailyChallengeState extends ReminderSettings {
  /** Whom everything but the reminder belongs to. */
  userEmail: string | null;
  /** The UTC day of the held case. */
  todayDate: string | null;
  caseId: string | null;
  caseData: DailyCase | null;
  answered: boolean;
  selectedAnswerIndex: number | null;
  wasCorrect: boolean | null;
  /** The backend has confirmed them. */
  pointsAwarded: boolean;
  seenCaseIds: string[];
  totalAnswered: number;
  totalCorrect: number;
}

export interface ChallengeStore {
  state: DailyChallengeState;
  setState: (change: (state: DailyChallengeState) => DailyChallengeState) => void;
  loaded: boolean;
}

const UNANSWERED = { answered: false, selectedAnswerIndex: null, wasCorrect: null, pointsAwarded: false };

/** Fields that a later version of the app stored are carried along. */
export function readChallengeState(stored: UnknownRecord): DailyChallengeState {
  return {
    ...stored,
    userEmail: textOf(stored.userEmail),
    todayDate: textOf(stored.todayDate),
    caseId: textOf(stored.caseId),
    caseData: readDailyCase(stored.caseData),
    answered: stored.answered === true,
    selectedAnswerIndex: numberOf(stored.selectedAnswerIndex),
    wasCorrect: typeof stored.wasCorrect === "boolean" ? stored.wasCorrect : null,
    pointsAwarded: stored.pointsAwarded === true,
    seenCaseIds: readList(stored.seenCaseIds, textOf),
    totalAnswered: numberOf(stored.totalAnswered) ?? 0,
    totalCorrect: numberOf(stored.totalCorrect) ?? 0,
    notificationHour: numberOf(stored.notificationHour) ?? 8,
    notificationMinute: numberOf(stored.notificationMinute) ?? 0,
    notificationsEnabled: stored.notificationsEnabled !== false,
  };
}

export function resetUserScopedFields(state: DailyChallengeState): DailyChallengeState {
  const noCase = { todayDate: null, caseId: null, caseData: null };
  return { ...state, ...noCase, ...UNANSWERED, userEmail: null, seenCaseIds: [], totalAnswered: 0, totalCorrect: 0 };
}

/** Another user's state, with the reminder that the device has now. */
export function withUserOf(state: DailyChallengeState, kept: DailyChallengeState): DailyChallengeState {
  const { notificationHour, notificationMinute, notificationsEnabled } = state;
  return { ...kept, notificationHour, notificationMinute, notificationsEnabled };
}

export function withCase(state: DailyChallengeState, day: string, caseData: DailyCase): DailyChallengeState {
  const isSameCase = state.todayDate === day && state.caseId === caseData.id;
  return { ...state, ...(!isSameCase && UNANSWERED), todayDate: day, caseId: caseData.id, caseData };
}

export function isRightOption({ answers, rightAnswer }: DailyCase, index: number): boolean {
  return rightAnswer !== undefined && answers.items[index]?.answer === rightAnswer;
}

export function withAnswer(state: DailyChallengeState, index: number, wasCorrect: boolean): DailyChallengeState {
  return {
    ...state,
    answered: true,
    selectedAnswerIndex: index,
    wasCorrect,
    totalAnswered: state.totalAnswered + 1,
    totalCorrect: state.totalCorrect + (wasCorrect ? 1 : 0),
  };
}

/** An answer given on another device, which has counted and paid it. Only whether it was right is known of it. */
export function withAnswerElsewhere(state: DailyChallengeState, wasCorrect: boolean): DailyChallengeState {
  const { caseData } = state;
  const right = caseData?.answers.items.findIndex((_, index) => isRightOption(caseData, index)) ?? -1;
  const selectedAnswerIndex = wasCorrect && right >= 0 ? right : null;
  return { ...state, answered: true, selectedAnswerIndex, wasCorrect, pointsAwarded: true };
}
