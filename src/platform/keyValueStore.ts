import AsyncStorage from "@react-native-async-storage/async-storage";
import { Platform } from "react-native";
import { type KeyValueStore, withLongTextsInParts } from "./keyValueParts";

/** Texts by key, kept across launches. A read that fails rejects; it never passes for an absent key. */
export const keyValueStore: KeyValueStore =
  Platform.OS === "android" ? withLongTextsInParts(AsyncStorage) : AsyncStorage;
