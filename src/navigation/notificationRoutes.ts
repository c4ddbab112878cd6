import { isRecord, type UnknownRecord } from "@/lib/json";
import { linkMayGive } from "./incomingLinks";

/** What a push or local notification carries to say which screen a tap opens. */
export type NotificationData = { screen: string; screenParams?: Record<string, string> };

export type NotificationRoute = { pathname: string; params?: Record<string, string> };

const ROUTE_OF_SCREEN = new Map([
  ["Course", "/course/[id]"],
  ["FeedScreen", "/(tabs)"],
  ["Inicio", "/(tabs)"],
  ["PerfilHome", "/profile-home"],
  ["WizardScreen", "/wizard"],
  ["Buscar", "/search"],
  ["Playlist", "/playlist/[id]"],
  ["Article", "/article/[id]"],
  ["Qx", "/qx/[id]"],
  ["Talk", "/talk/[id]"],
  ["Dx", "/dx/[id]"],
  ["WebinarScreen", "/webinar/[id]"],
  ["Leaderboard", "/leaderboard"],
  ["DailyChallenge", "/(modals)/daily-challenge"],
  ["TalyxPodcast", "/(modals)/talyx-podcast"],
  ["TalyxFlashcards", "/(modals)/talyx-flashcards"],
  ["TalyxInfographic", "/talyx-infographic-viewer"],
]);

const asText = (value: unknown) => (typeof value === "object" ? JSON.stringify(value) : String(value));

/** The backend addresses a catalog list as a chain of nested screens. */
function catalogListType({ screen, params }: UnknownRecord): unknown {
  if (screen !== "Categorías" || !isRecord(params) || params.screen !== "Filtrado") return undefined;
  return isRecord(params.params) ? params.params.type : undefined;
}

export function getNotificationRoute(data: unknown): NotificationRoute | null {
  if (!isRecord(data) || typeof data.screen !== "string" || data.screen === "") return null;
  // A name that began with "/" would make "//host", which the router opens as an outside address. One with a query would
  // bring parameters past the check below.
  const [name = ""] = data.screen
    .toLowerCase()
    .replace(/^[/\\]+/, "")
    .split(/[?#]/);
  const pathname = ROUTE_OF_SCREEN.get(data.screen) ?? `/${name}`;
  if (!isRecord(data.screenParams)) return { pathname };

  const type = data.screen === "FeedScreen" && catalogListType(data.screenParams);
  if (type) return { pathname: "/(tabs)/categories/filter", params: { type: asText(type) } };

  const { itemId } = data.screenParams;
  if (pathname.includes("[id]") && itemId) return { pathname, params: { id: asText(itemId) } };

  const params = Object.entries(data.screenParams).filter(([param]) => param !== "initial" && linkMayGive(param));
  if (params.length === 0) return { pathname };
  return { pathname, params: Object.fromEntries(params.map(([name, value]) => [name, asText(value)])) };
}
