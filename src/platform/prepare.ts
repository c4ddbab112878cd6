// The backend's clients and the id generator need `crypto.getRandomValues`, which Hermes lacks.
import "react-native-get-random-values";
import { phoneFetch } from "./fetch";

/** Awaited once, before anything that stores data or makes a request is mounted. */
export async function preparePlatform(): Promise<void> {
  globalThis.fetch = phoneFetch;
}

/** Fetches, once the first screen is up, what must be at hand without network. A phone has it all in its bundle. */
export async function warmUpPlatform(): Promise<void> {}
