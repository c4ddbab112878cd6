import type * as Phone from "./secureStore";

// A browser has no keychain. The app keeps only flags here, so local storage will do.
const PREFIX = "secure:";

export const getPersistentItem: typeof Phone.getPersistentItem = async (key) => localStorage.getItem(PREFIX + key);

export const setPersistentItem: typeof Phone.setPersistentItem = async (key, value) =>
  localStorage.setItem(PREFIX + key, value);
