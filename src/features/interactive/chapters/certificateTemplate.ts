/*
 * Collects the settings of a game from the outside in, turns those that name a template into
 * candidates, and picks one.
 */
import type { GameModule, InteractiveGame } from "@/backend/games/gameCatalogue";
import { asArray, asText } from "@/features/interactive-kit/content";
import type { ResolvedCertificateTemplate } from "@/features/interactive-kit/contract";
import type { UnknownRecord } from "@/lib/json";
import { present } from "@/lib/lists";
import { recordOf } from "@/lib/looseValues";

/**
 * The order decides who wins: a module's own settings, then its lessons, then its sub-modules, at
 * whatever depth.
 */
function settingsIn({ settings, lessons, subModules }: GameModule): UnknownRecord[] {
  return [settings, ...lessons.map((lesson) => lesson.settings), ...subModules.flatMap(settingsIn)];
}

/**
 * Only a non-empty text key makes a candidate. The settings travel with it, because the fields to
 * place are stored beside the template.
 */
function considerCertificateTemplate(settings: UnknownRecord): ResolvedCertificateTemplate | null {
  const { key, url } = recordOf(settings.certificate_template || settings.certificateTemplate);
  return key && typeof key === "string" ? { template: { key, url: asText(url) || null }, settings } : null;
}

/** Authors put the template anywhere in a game. The first one that places its own fields wins, else the first. */
export function findCertificateTemplate(game: InteractiveGame): ResolvedCertificateTemplate | null {
  const found = present([game.settings, ...game.modules.flatMap(settingsIn)].map(considerCertificateTemplate));
  return found.find(({ settings }) => asArray(settings.certificate_fields).length > 0) ?? found[0] ?? null;
}
