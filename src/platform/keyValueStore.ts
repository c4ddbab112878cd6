import AsyncStorage from "@react-native-async-storage/async-storage";

type KeyValueStore = Pick<
  typeof AsyncStorage,
  "getItem" | "setItem" | "removeItem" | "multiGet" | "multiSet" | "multiRemove" | "getAllKeys"
>;

/** Texts by key, kept across launches. A read that fails rejects; it never passes for an absent key. */
export const keyValueStore: KeyValueStore = AsyncStorage;
