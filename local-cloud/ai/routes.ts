/*
 * Puts each AI feature behind its own POST address on the AI host. A request's body is parsed once
 * and goes through serveOperation, which supplies the caller and any variant before the feature's
 * handler runs. Checking the body's shape is left to the handlers.
 */
import { parseJson } from "../../src/lib/json";
import type { Cloud } from "../cloud";
import type { Failure } from "../controls/protocol";
import { type Routes, routesAt } from "../http";
import { serveOperation } from "../operation";
import { medisearch } from "./chat/medisearch";
import { dailyChallenge } from "./dailyChallenge";
import { extractDocx, extractPdf, recognizeText } from "./extraction";
import { medgemma, virtualPatient } from "./patient/virtualPatient";
import { type AiPath, aiError } from "./protocol";
import { flashcards } from "./studio/flashcards";
import { infographic } from "./studio/infographic";
import { podcast } from "./studio/podcast";
import { textToSpeech, transcribe } from "./voice";

/**
 * Each key serves twice, as the address and as the operation name given to serveOperation, so
 * renaming one changes both.
 */
const PATHS: Record<string, AiPath> = {
  medisearch,
  podcast,
  flashcards,
  infographic,
  "daily-challenge": dailyChallenge,
  "extract-pdf": extractPdf,
  "extract-docx": extractDocx,
  ocr: recognizeText,
  transcribe,
  tts: textToSpeech,
  "virtual-patient": virtualPatient,
  medgemma,
};

/** Without a message the body is empty, and the app words the failure by its status. */
const refuse = ({ status = 500, message }: Failure) =>
  message ? aiError(status, message) : new Response(null, { status });

export function aiRoutes(cloud: Cloud): Routes {
  const routes = routesAt(cloud.settings.hosts.ai);
  for (const [name, answer] of Object.entries(PATHS)) {
    routes.post(`/${name}`, async (c) => {
      const body = parseJson(await c.req.text());
      // Only a user who came through the user pool reaches the handler; other callers get 401 in
      // the usual error form.
      return serveOperation(cloud, c, { name, body, refuse }, ({ caller, variant }) =>
        caller.kind === "user" && caller.via === "userPool"
          ? answer({ cloud, body, variant })
          : aiError(401, "Unauthorized"),
      );
    });
  }
  return routes;
}
