/*
 * Passes the cloud's web traffic on to the app's dev server. Ordinary requests go through Node's
 * HTTP client, while upgrades such as WebSockets are copied byte for byte over a plain TCP
 * connection.
 */
import { type IncomingMessage, request, type ServerResponse } from "node:http";
import { connect } from "node:net";
import { type Duplex, pipeline } from "node:stream";
import { ignore } from "../../src/lib/errors";

// The Host header is passed on as it came, so the addresses that the dev server writes lead back through the cloud.

export function proxyRequest(devServer: URL, incoming: IncomingMessage, outgoing: ServerResponse): void {
  const { method, url: path, headers } = incoming;
  const upstream = request({ host: devServer.hostname, port: devServer.port, method, path, headers }, (answer) => {
    outgoing.writeHead(answer.statusCode ?? 502, answer.headers);
    pipeline(answer, outgoing, ignore);
  });
  upstream.on("error", () => {
    // Once headers are out the status cannot change, so the connection is cut. Before that, the
    // browser gets a page that reloads after two seconds.
    if (outgoing.headersSent) outgoing.destroy();
    else outgoing.writeHead(502, { "Content-Type": "text/plain", Refresh: "2" }).end("The app is still starting…");
  });
  // A browser that leaves early also ends the request to the dev server.
  outgoing.on("close", () => upstream.destroy());
  incoming.pipe(upstream);
}

export function proxyUpgrade(devServer: URL, incoming: IncomingMessage, socket: Duplex, head: Buffer): void {
  const upstream = connect(Number(devServer.port), devServer.hostname);
  const headers = Object.entries(incoming.headers).map(([name, value]) => `${name}: ${value}\r\n`);
  upstream.write(`${incoming.method} ${incoming.url} HTTP/1.1\r\n${headers.join("")}\r\n`);
  // Bytes that arrived along with the upgrade request were already read from the socket, so they
  // must be sent before the piping starts.
  upstream.write(head);
  // The socket stands at both ends, so this one pipeline carries both directions.
  pipeline(socket, upstream, socket, () => {
    socket.destroy();
    upstream.destroy();
  });
}
