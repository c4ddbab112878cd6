/*
 * Lists the services that make up the local cloud, so that the server can mount them without
 * knowing them one by one. Each entry is a factory that takes the opened cloud and returns routes
 * or an upgrade handler bound to it.
 */
import type { IncomingMessage } from "node:http";
import type { Duplex } from "node:stream";
import { aiRoutes } from "./ai/routes";
import type { Cloud } from "./cloud";
import { controlRoutes } from "./controls/routes";
import { realtimeChannel } from "./graphql/realtime";
import { graphqlRoutes } from "./graphql/routes";
import type { Routes } from "./http";
import { identityPoolRoutes, userPoolRoutes } from "./identity/routes";
import { imageRoutes } from "./images/routes";
import { podcastRoutes } from "./podcasts/routes";
import { restRoutes } from "./rest/routes";
import { searchRoutes } from "./search/routes";
import { siteRoutes } from "./site/routes";
import { storageRoutes } from "./storage/routes";
import { downloadRoutes, promotionalRoutes, videoRoutes } from "./video/routes";

export const SERVICES: ((cloud: Cloud) => Routes)[] = [
  controlRoutes,
  userPoolRoutes,
  identityPoolRoutes,
  storageRoutes,
  imageRoutes,
  videoRoutes,
  downloadRoutes,
  promotionalRoutes,
  restRoutes,
  aiRoutes,
  searchRoutes,
  podcastRoutes,
  siteRoutes,
  graphqlRoutes,
];

/** Takes a WebSocket upgrade if it is its own, and says whether it was. */
type UpgradeHandler = (request: IncomingMessage, socket: Duplex, head: Buffer) => boolean;

/**
 * Handlers are asked in turn until one returns true; if none does, the server destroys the socket.
 */
export const SOCKET_SERVICES: ((cloud: Cloud) => UpgradeHandler)[] = [realtimeChannel];
