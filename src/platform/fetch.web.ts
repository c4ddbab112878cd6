/*
 * Hands `fetch` back unchanged: a browser already reports a lost connection as a `TypeError`.
 */
import type * as Phone from "./fetch";

export const withNetworkErrors: typeof Phone.withNetworkErrors = (send) => send;
