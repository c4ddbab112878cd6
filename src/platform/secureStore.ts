import * as SecureStore from "expo-secure-store";

export function getPersistentItem(key: string): Promise<string | null> {
  return SecureStore.getItemAsync(key);
}

export function setPersistentItem(key: string, value: string): Promise<void> {
  return SecureStore.setItemAsync(key, value);
}
