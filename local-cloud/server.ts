import { once } from "node:events";
import { createServer, type IncomingMessage, type ServerResponse } from "node:http";
import type { Socket } from "node:net";
import { getRequestListener } from "@hono/node-server";
import { errorMessage, ignore } from "../src/lib/errors";
import type { Cloud } from "./cloud";
import { type Routes, routesAt } from "./http";
import { openCloud } from "./lifecycle";
import { SERVICES, SOCKET_SERVICES } from "./services";
import { proxyRequest, proxyUpgrade } from "./web/devServerProxy";
import { serveWebBuild } from "./web/webBuild";

export interface CloudOptions {
  /** 0 takes any free port. */
  port: number;
  /** This machine's address on the local network, to serve phones too. Without it, loopback only. */
  host?: string;
  /** Where records, accounts and objects are kept between runs. Without it, everything is in memory. */
  dataDir?: string;
  /** A web build to serve. */
  webRoot?: string;
  /** The origin of a Metro dev server, which gets every request that is not the cloud's. */
  devServer?: string;
  quiet?: boolean;
}

export interface RunningCloud {
  origin: string;
  close(): Promise<void>;
}

/** Routes carry whole records in their parameters. */
const MAX_HEADER_BYTES = 4 * 1024 * 1024;
const LOOPBACK = "127.0.0.1";

const isForCloud = ({ url = "" }: IncomingMessage) => url.startsWith("/cloud/") || url.startsWith("/1/");

/** Set on the Node response, so that it also holds for answers that are written straight to it. */
function allowAnyOrigin(incoming: IncomingMessage, outgoing: ServerResponse): void {
  outgoing.setHeader("Access-Control-Allow-Origin", "*");
  outgoing.setHeader("Access-Control-Expose-Headers", "*");
  if (incoming.method !== "OPTIONS") return;
  outgoing.writeHead(204, {
    "Access-Control-Allow-Methods": "GET, HEAD, POST, PUT, PATCH, DELETE",
    "Access-Control-Allow-Headers": incoming.headers["access-control-request-headers"] ?? "*",
    "Access-Control-Max-Age": "600",
  });
  outgoing.end();
}

function createApp(cloud: Cloud, webRoot: string | undefined): Routes {
  const app = routesAt(cloud.origin);
  for (const service of SERVICES) app.route("/", service(cloud));
  if (webRoot) app.get("*", (c) => (isForCloud(c.env.incoming) ? c.notFound() : serveWebBuild(c, webRoot)));
  app.onError((error, c) => {
    cloud.log(`${c.req.method} ${c.req.path} failed: ${error.stack}`);
    return c.json({ message: errorMessage(error) }, 500);
  });
  return app;
}

export async function startCloud(options: CloudOptions): Promise<RunningCloud> {
  const { host = LOOPBACK, dataDir, webRoot, quiet } = options;
  const devServer = options.devServer ? new URL(options.devServer) : undefined;
  const isLoopback = host === LOOPBACK || host === "localhost";

  const server = createServer({ maxHeaderSize: MAX_HEADER_BYTES, keepAliveTimeout: 120_000 });
  const sockets = new Set<Socket>();
  server.on("connection", (socket) => sockets.add(socket.on("close", () => sockets.delete(socket))));
  async function stopListening() {
    server.close();
    for (const socket of sockets) socket.destroy();
    await once(server, "close");
  }

  // The samples hold addresses, so the port has to be known before they are made.
  await once(server.listen(options.port, isLoopback ? LOOPBACK : "0.0.0.0"), "listening");
  const address = server.address();
  const port = typeof address === "object" && address ? address.port : options.port;
  const origin = `http://${host === "0.0.0.0" ? LOOPBACK : host}:${port}`;

  const starting = openCloud(origin, dataDir, quiet ? ignore : console.log).then((cloud) => ({
    cloud,
    // Tests run real clients in this process, and those need the platform's own Request and Response.
    answer: getRequestListener(createApp(cloud, webRoot).fetch, { overrideGlobalObjects: false }),
    upgradeHandlers: SOCKET_SERVICES.map((service) => service(cloud)),
  }));

  server.on("request", (incoming, outgoing) => {
    if (isForCloud(incoming)) allowAnyOrigin(incoming, outgoing);
    else if (devServer) return proxyRequest(devServer, incoming, outgoing);
    if (!outgoing.writableEnded) starting.then(({ answer }) => answer(incoming, outgoing)).catch(ignore);
  });
  server.on("upgrade", (incoming, socket, head) => {
    socket.on("error", ignore);
    if (devServer && !isForCloud(incoming)) return proxyUpgrade(devServer, incoming, socket, head);
    starting
      .then(({ upgradeHandlers }) => upgradeHandlers.some((take) => take(incoming, socket, head)) || socket.destroy())
      .catch(() => socket.destroy());
  });

  const { cloud } = await starting.catch(async (error) => {
    await stopListening();
    throw error;
  });
  return {
    origin,
    async close() {
      await stopListening();
      cloud.faults.liftAll();
      cloud.db.close();
    },
  };
}
