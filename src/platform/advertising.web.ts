/*
 * Gives the browser the phone module's functions without an advertising library: consent resolves
 * to false, the others do nothing.
 */
import type * as Phone from "./advertising";

// Nobody is tracked in a browser.
export const initializeAdvertising: typeof Phone.initializeAdvertising = async () => {};
export const requestTrackingConsent: typeof Phone.requestTrackingConsent = async () => false;
export const enableAdvertiserTracking: typeof Phone.enableAdvertiserTracking = async () => {};
