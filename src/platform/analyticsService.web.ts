/*
 * Announces each event to the page instead of calling an analytics library.
 */
import type * as Phone from "./analyticsService";
import { announce } from "./announce.web";

export const sendEvent: typeof Phone.sendEvent = async (name, params) => announce("analytics", { name, params });
