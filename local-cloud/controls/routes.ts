/*
 * Gives tests and tools a way into the running cloud over HTTP: they can seed and read its state,
 * arm faults and open sessions. Each handler works directly on the shared `Cloud` object, so a
 * change holds for the next call to any service. Bodies pass through a schema before they touch
 * that state, and whatever a handler throws becomes a 400 with a readable text, which
 * `cloudControls` puts into the error it throws.
 */
import { ZodError, z } from "zod";
import { loadRecords } from "../../src/backend/schema/loadRecords";
import { named } from "../../src/backend/schema/model";
import { errorMessage } from "../../src/lib/errors";
import { isRecord, parseJson } from "../../src/lib/json";
import type { Cloud } from "../cloud";
import { bytesResponse, type Routes, routesAt } from "../http";
import { newAccountSchema } from "../identity/accounts";
import { resetCloud } from "../lifecycle";
import { CONTROL_PATH, faultSchema } from "./protocol";

const fieldsSchema = z.record(z.string(), z.unknown());
const sessionSchema = z.strictObject({ email: z.string(), lifetimeSeconds: z.number().optional() });

export function controlRoutes(cloud: Cloud): Routes {
  const routes = routesAt(cloud.origin + CONTROL_PATH);
  // The client parses the reply of its calls as JSON, so even a call with nothing to tell sends
  // `null` and not an empty body.
  const done = () => Response.json(null);

  routes.onError((error, c) => c.text(error instanceof ZodError ? z.prettifyError(error) : errorMessage(error), 400));

  // The controls hand out tokens and erase data, so no web page that happens to be open may call them.
  routes.use(async (c, next) => {
    // A request without an Origin header goes through, which is what lets a plain HTTP client in.
    const origin = c.req.header("origin");
    if (origin !== undefined && origin !== cloud.origin) return c.text(`The controls do not answer ${origin}`, 403);
    return next();
  });

  routes.post("/reset", () => resetCloud(cloud).then(done));

  routes.get("/mailbox", (c) => c.json(cloud.mailbox.read(c.req.query("to"))));

  routes.get("/requests", (c) => {
    const name = c.req.query("name");
    // The client sends `?name=` when it wants them all, so an empty name counts as none.
    return Response.json(cloud.requests.filter((request) => !name || request.name === name));
  });
  routes.delete("/requests", () => {
    // Emptied in place, so that whoever holds this array sees it cleared too.
    cloud.requests.length = 0;
    return done();
  });

  routes.post("/faults", async (c) => c.json(cloud.faults.add(faultSchema.parse(await c.req.json()))));
  routes.delete("/faults/:id?", (c) => {
    const id = c.req.param("id");
    if (id) cloud.faults.lift(Number(id));
    else cloud.faults.liftAll();
    return done();
  });

  routes.post("/accounts", async (c) => {
    cloud.accounts.add(newAccountSchema.parse(await c.req.json()));
    return done();
  });
  routes.post("/sessions", async (c) => {
    const { email, lifetimeSeconds } = sessionSchema.parse(await c.req.json());
    const account = cloud.accounts.find(email);
    if (!account) throw new Error(`There is no account for ${email}`);
    return c.json(await cloud.tokens.openSession(account, lifetimeSeconds));
  });
  routes.post("/accounts/:email/expire-codes", (c) => {
    cloud.accounts.expireCodes(c.req.param("email"));
    return done();
  });
  routes.post("/accounts/:email/revoke-sessions", (c) => {
    cloud.tokens.revoke(c.req.param("email"));
    return done();
  });

  const modelOf = (type: string) => named(loadRecords().records, type);
  routes.get("/records/:type", (c) => {
    const where = fieldsSchema.parse(parseJson(c.req.query("where") ?? "{}"));
    return Response.json(cloud.records.all(modelOf(c.req.param("type")), where));
  });
  routes.post("/records/:type", async (c) =>
    Response.json(cloud.records.put(modelOf(c.req.param("type")), fieldsSchema.parse(await c.req.json()))),
  );
  routes.on(["GET", "PATCH", "DELETE"], "/records/:type/:key", async (c) => {
    const { type, key: keyText } = c.req.param();
    const model = modelOf(type);
    // A key of several fields comes as a JSON object. An id such as "123" also parses, but to a
    // number, so the text itself is used.
    const composite = parseJson(keyText);
    const key = isRecord(composite) ? composite : keyText;
    if (c.req.method === "GET") return Response.json(cloud.records.get(model, key) ?? null);
    const record =
      c.req.method === "PATCH"
        ? cloud.records.update(model, key, fieldsSchema.parse(await c.req.json()))
        : cloud.records.delete(model, key);
    // Reading a missing record gives null, but changing or deleting one is an error.
    if (!record) throw new Error(`There is no ${type} ${keyText}`);
    return Response.json(record);
  });

  routes.put("/index-delay", async (c) => {
    // The value is parsed before it is assigned, so a refused one leaves the old delay in force.
    cloud.records.indexDelay = z
      .number()
      .nonnegative()
      .parse(await c.req.json());
    return done();
  });

  routes.get("/objects", (c) => c.json(cloud.objects.keys(c.req.query("prefix"))));
  routes.get("/object", async (c) => {
    const object = await cloud.objects.get(c.req.query("key") ?? "");
    return object ? bytesResponse(c, object.bytes, { "Content-Type": object.contentType }) : c.body(null, 404);
  });
  routes.put("/object", async (c) => {
    // Without a key the parse throws, and nothing is stored.
    const key = z.string().min(1).parse(c.req.query("key"));
    cloud.objects.put(key, new Uint8Array(await c.req.arrayBuffer()), { contentType: c.req.header("content-type") });
    return done();
  });
  routes.delete("/object", (c) => {
    cloud.objects.delete(c.req.query("key") ?? "");
    return done();
  });

  return routes;
}
