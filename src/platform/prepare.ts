// The backend's clients and the id generator need `crypto.getRandomValues`, which Hermes lacks.
import "react-native-get-random-values";

/** Awaited once, before anything that stores data is mounted. A phone's storage is ready from the start. */
export async function preparePlatform(): Promise<void> {}
