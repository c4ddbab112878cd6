/*
 * Registers the POST endpoints of the local REST APIs on the cloud's origin. The inner `post`
 * gives them one path: parse the body, hand over to `serveOperation`, check the caller, check the
 * body against its schema, and only then run the endpoint's own answer. Likes change stored
 * records, the two HTML routes only compute a result, and the others confirm receipt.
 */
import { z } from "zod";
import { parseJson } from "../../src/lib/json";
import type { Cloud } from "../cloud";
import { type Routes, routesAt } from "../http";
import { ITEM_KINDS, recordOfKind } from "../itemKinds";
import { serveOperation } from "../operation";
import { htmlToSlate } from "./htmlToSlate";

const refusal = (status: number, message: string) => Response.json({ message }, { status });
const accepted = () => Response.json({ success: true });

/**
 * A type outside `ITEM_KINDS` or another operation is refused with 400 before any record is looked
 * up.
 */
const like = z.object({ id: z.string(), type: z.enum(ITEM_KINDS), operation: z.enum(["+", "-"]) });
const subscription = z.object({ userId: z.string(), platform: z.string(), deviceToken: z.string(), topic: z.string() });
const partnerEvent = z.object({ idAccion: z.number(), descripcionEvento: z.string() });
const feedback = z.object({ message: z.string().min(1).max(5000), type: z.string() });

/** The four signed REST APIs and the web service. Calls that only report something are kept in the request log. */
export function restRoutes(cloud: Cloud): Routes {
  const routes = routesAt(cloud.origin);
  const { rest } = cloud.settings.aws;
  const { webService } = cloud.settings.hosts;

  function post<Body>(base: string, name: string, schema: z.ZodType<Body>, answer: (body: Body) => Response) {
    // The settings hold full URLs, but routes match on the path alone.
    routes.post(new URL(base + name).pathname, async (c) => {
      const body = parseJson(await c.req.text());
      return serveOperation(cloud, c, { name, body }, ({ caller }) => {
        // A user counts as signed only when the call came via IAM; a user known in another way is
        // refused like an unknown caller.
        const isSigned = caller.kind === "guest" || (caller.kind === "user" && caller.via === "iam");
        // The web service is the one base that takes unsigned calls.
        if (base !== webService && !isSigned) return refusal(403, "Missing Authentication Token");
        const checked = schema.safeParse(body);
        return checked.success ? answer(checked.data) : refusal(400, z.prettifyError(checked.error));
      });
    });
  }

  post(rest.pushNotifications, "/subscribe", subscription, accepted);

  post(rest.statistics, "/like", like, ({ id, type, operation }) => {
    const item = cloud.records.get(recordOfKind(type), id);
    if (!item) return refusal(404, `There is no ${type} ${id}`);
    // A record without likes counts as 0, so "+" gives 1 and "-" stays at 0. Reading and writing
    // happen without an `await` between them, so parallel likes can't overwrite each other.
    const likes = Math.max(0, (item.likes ?? 0) + (operation === "+" ? 1 : -1));
    cloud.records.update(recordOfKind(type), id, { likes });
    return Response.json({ likes });
  });

  // Nothing here can translate, so the samples' sources are Spanish already. An empty source fails.
  post(rest.master, "/translateHtmlContent", z.object({ html_content: z.string().min(1) }), ({ html_content }) =>
    Response.json({ slate_content: htmlToSlate(html_content) }),
  );
  // Unlike the route above, this one accepts an empty source.
  post(rest.master, "/transformFromHtmlToSlate", z.object({ sourceHtml: z.string() }), ({ sourceHtml }) =>
    Response.json({ slate: htmlToSlate(sourceHtml) }),
  );

  post(rest.externalAnalytics, "/event", partnerEvent, ({ descripcionEvento }) => {
    cloud.log(`Partner event: ${descripcionEvento}`);
    return accepted();
  });

  post(webService, "/feedback", feedback, ({ type, message }) => {
    // `JSON.stringify` escapes line breaks, which keeps a message of several lines on one log
    // line.
    cloud.log(`Feedback (${type}): ${JSON.stringify(message)}`);
    return accepted();
  });

  return routes;
}
