/*
 * Turns a table of named actions into one POST route that speaks the AWS JSON protocol. A
 * request's header picks the action, its body is parsed once, and the action runs inside
 * serveOperation, which also gets a copy of the body with secrets hidden. Actions return plain
 * objects or throw; an IdentityError or a schema failure becomes a JSON error that carries its
 * name in both body and header.
 */
import { ZodError } from "zod";
import { parseJson } from "../../src/lib/json";
import type { Cloud } from "../cloud";
import { type Routes, routesAt } from "../http";
import { serveOperation } from "../operation";

const HEADERS = { "Content-Type": "application/x-amz-json-1.1" };

/** A refusal that clients tell apart by its name. */
export class IdentityError extends Error {
  constructor(
    override readonly name: string,
    message: string,
  ) {
    super(message);
  }
}

export type Actions = Record<string, (cloud: Cloud, request: unknown) => object | Promise<object>>;

function errorResponse(name: string, message: string, status = 400): Response {
  return Response.json({ __type: name, message }, { status, headers: { ...HEADERS, "x-amzn-ErrorType": name } });
}

/** Both pools take JSON at one address, with the action's name in a header. */
export function actionRoutes(cloud: Cloud, address: string, actions: Actions): Routes {
  return routesAt(address).post("*", async (c) => {
    // Only the part after the last dot counts: "Some.Prefix.GetUser" gives "GetUser". Without the
    // header the name is empty and ends as an unknown operation.
    const name = c.req.header("x-amz-target")?.split(".").at(-1) ?? "";
    // The own-property test keeps a name such as "constructor" from finding a method inherited
    // from Object.prototype.
    const action = Object.hasOwn(actions, name) ? actions[name] : undefined;
    if (!action) return errorResponse("UnknownOperationException", `Unknown operation "${name}".`);
    const request = parseJson(await c.req.text());

    return serveOperation(
      cloud,
      c,
      {
        name,
        body: withoutSecrets(request),
        // Status 400 by default: the client would try a 500 three times.
        refuse: ({ error = "InternalErrorException", message = "The request could not be completed.", status }) =>
          errorResponse(error, message, status),
      },
      async () => {
        try {
          // The `await` is needed here: without it, a rejected action would slip past this catch.
          return Response.json(await action(cloud, request), { headers: HEADERS });
        } catch (error) {
          if (error instanceof IdentityError) return errorResponse(error.name, error.message);
          if (!(error instanceof ZodError)) throw error;
          const problems = error.issues.map(({ path, message }) => `Value at '${path.join(".")}' failed: ${message}`);
          return errorResponse("InvalidParameterException", problems.join("; "));
        }
      },
    );
  });
}

function withoutSecrets(request: unknown): unknown {
  const hide = (name: string, value: unknown) => (/password$|token$|^logins$/i.test(name) ? "(hidden)" : value);
  return parseJson(JSON.stringify(request, hide));
}
