import { defaultStorage } from "aws-amplify/utils";
import { warn } from "@/lib/log";

/**
 * A phone without free space refuses every write. The client would drop each renewed token for that, and with it every
 * request of its user. Here a refused write holds until the app ends.
 */
export function outliveRefusedWrites(): void {
  const getItem = defaultStorage.getItem.bind(defaultStorage);
  const setItem = defaultStorage.setItem.bind(defaultStorage);
  const removeItem = defaultStorage.removeItem.bind(defaultStorage);
  /** Null for what is to be gone. */
  const refused = new Map<string, string | null>();

  async function write(key: string, text: string | null): Promise<void> {
    refused.set(key, text);
    try {
      await (text === null ? removeItem(key) : setItem(key, text));
      if (refused.get(key) === text) refused.delete(key);
    } catch (error) {
      warn("[identity] the device refused a write", { error });
    }
  }

  Object.assign(defaultStorage, {
    getItem: async (key: string) => (refused.has(key) ? (refused.get(key) ?? null) : getItem(key)),
    setItem: write,
    removeItem: (key: string) => write(key, null),
  });
}
