import type { IncomingMessage } from "node:http";
import type { Duplex } from "node:stream";
import type { Cloud } from "./cloud";
import { controlRoutes } from "./controls/routes";
import { realtimeChannel } from "./graphql/realtime";
import { graphqlRoutes } from "./graphql/routes";
import type { Routes } from "./http";

export const SERVICES: ((cloud: Cloud) => Routes)[] = [controlRoutes, graphqlRoutes];

/** Takes a WebSocket upgrade if it is its own, and says whether it was. */
type UpgradeHandler = (request: IncomingMessage, socket: Duplex, head: Buffer) => boolean;

export const SOCKET_SERVICES: ((cloud: Cloud) => UpgradeHandler)[] = [realtimeChannel];
