import type { FireAnalyticsEvent, PartnerIdentity } from "@/backend/games/partnerEvents";
import type { GameProgressRecord } from "@/backend/games/progressRecords";
import type { UnknownRecord } from "@/lib/json";
import type { SessionUser } from "@/session/UserContext";

/**
 * A chapter's result, all of which is kept in its record. The player also reads `progress` (0 to 100; missing or 0
 * counts as 100), `passed` (false leaves the record unfinished) and `grade` (0 to 100).
 */
export type GameData = UnknownRecord;

export interface ResolvedCertificateTemplate {
  template: { key: string; url: string | null };
  /** The settings object in which the template was found. */
  settings: UnknownRecord;
}

/** What the player hands every chapter. A chapter is mounted afresh whenever it, or `reviewMode`, changes. */
export interface MiniGameProps {
  /** `id` is the chapter's and `productId` the game's. */
  productData: { type: string; id: string; productId: string };
  /** The authored content: anything may be missing or of the wrong type. */
  settings: UnknownRecord;
  /** The chapter's own title. `chapterFields` lays the settings over it. */
  title: string;
  /** A finished chapter is being replayed: the player counts, saves and sends nothing. */
  reviewMode: boolean;
  /** Leaves the chapter. "restart" starts a new run of the game; any other argument is ignored. */
  onNextClick: (result?: boolean | "restart") => void;
  /** Counts one answer for points, streak and badges. `seconds` is the time that it took. */
  onAnswer: (value: unknown, isCorrect: boolean, seconds?: number) => void;
  /** Replaces the result that is saved when the chapter ends. Cheap: it draws nothing again. */
  setChapterCustomData: (gameData: GameData) => void;
  /** Saves the chapter's record at once, without moving on. A failure rejects. */
  completedChapter: (gameData: GameData) => Promise<void>;
  /** The record of the current run; its id tells one run from another. Null while it could not be read. */
  viewedProduct: GameProgressRecord | null;
  /** Reads that record again, and rejects while it cannot. Null for a chapter that is tried outside any run. */
  findRun: () => Promise<GameProgressRecord | null>;
  userData: SessionUser & PartnerIdentity;
  fireAnalyticsEvent: FireAnalyticsEvent;
  resolvedCertificateTemplate: ResolvedCertificateTemplate | null;
  /** The room that a full-screen chapter leaves for the header. Pages get 0 and read `MiniGameChromeContext`. */
  chromeOffsetTop: number;
}
