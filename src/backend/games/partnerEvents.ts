import type { UnknownRecord } from "@/lib/json";
import { isPresent } from "@/lib/lists";
import { warn } from "@/lib/log";
import { getPartnerIdentity } from "../generated/operations/games";
import { getUserEmail } from "../identity/currentUser";
import { postToApi } from "../rest";
import { readGameData } from "./gameErrors";

const PARTNER_CODE = "ZPR";

/** The partner reads these as they are, shared ids and missing accents included. */
export const ANALYTICS_KRV_EVENTS = {
  CURSO_EMPEZADO: { id_accion: 1, description: "Click en botón de iniciar curso" },
  CURSO_VISITADO: { id_accion: 2, description: "Acceso a pagina del curso" },
  LECCION_COMPLETADA: { id_accion: 1, description: "Click en botón de siguiente lección" },
  EVALUACION_INICIADA: { id_accion: 17, description: "Click en boton de iniciar evaluación" },
  EVALUACION_COMPLETA: { id_accion: 17, description: "Click en enviar respuestas de evaluación" },
  FINALIZACION_DEL_CURSO: { id_accion: 17, description: "Entrega de certificado" },
  DESCARGA_CERTIFICADO: { id_accion: 3, description: "Click en descargar certificado" },
  CURSO_TERMINADO: { id_accion: 14, description: "Visualización de pantalla de curso terminado" },
} as const;

export type PartnerEvent = (typeof ANALYTICS_KRV_EVENTS)[keyof typeof ANALYTICS_KRV_EVENTS];

/** `detail` holds the parts that follow the learner's e-mail, the game's id and its title. Never rejects. */
export type FireAnalyticsEvent = (event: PartnerEvent, ...detail: string[]) => Promise<void>;

/** Where a user comes from, and the number by which that partner knows them. */
export interface PartnerIdentity {
  extSource?: string | null;
  extUserID?: string | number | null;
}

type Game = { id: string; title: string; settings: UnknownRecord };

const isPartnerGame = (game: Game) => String(game.settings.extSource ?? "").trim() === PARTNER_CODE;

const logSkipped = (error: unknown) => warn("MiniGame analytics skipped", { error });

/** Only a partner's game asks. Never rejects: the game plays all the same, unreported. */
export async function loadPartnerIdentity(game: Game): Promise<PartnerIdentity> {
  if (!isPartnerGame(game)) return {};
  try {
    const { getUser } = await readGameData({ query: getPartnerIdentity, variables: { mail: await getUserEmail() } });
    return { extSource: getUser?.extSource, extUserID: getUser?.extUserID };
  } catch (error) {
    logSkipped(error);
    return {};
  }
}

async function sendExternalAnalyticsEvent(event: PartnerEvent, detalleEvento: string, { extUserID }: PartnerIdentity) {
  try {
    await postToApi("externalAnalytics", "/event", {
      idAccion: event.id_accion,
      descripcionEvento: event.description,
      detalleEvento,
      ...(isPresent(extUserID) ? { idUsuario: Number.parseInt(String(extUserID), 10) } : {}),
    });
  } catch (error) {
    warn("Error sending external analytics event", { error });
  }
}

/** Reports to the partner only when both the game and the user are theirs. */
export function partnerReporter(game: Game, user: PartnerIdentity): FireAnalyticsEvent {
  return async (event, ...detail) => {
    if (user.extSource !== PARTNER_CODE || !isPartnerGame(game)) return;
    try {
      const parts = [`Correo ${await getUserEmail()}`, `Curso ${game.id}`, game.title, ...detail];
      void sendExternalAnalyticsEvent(event, parts.join(" \\ "), user);
    } catch (error) {
      logSkipped(error);
    }
  };
}
