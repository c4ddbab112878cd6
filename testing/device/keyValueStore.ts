import { Platform } from "react-native";

const store = require("@react-native-async-storage/async-storage/jest/async-storage-mock");

const CURSOR_WINDOW_BYTES = 2 * 1024 * 1024;

// Android stores a row of any size, and then cannot read one that does not fit its cursor's window.
if (Platform.OS === "android") {
  const read = store.multiGet.getMockImplementation();
  store.multiGet.mockImplementation(async (keys: string[]) => {
    const rows: [string, string | null][] = await read(keys);
    if (rows.some(([, text]) => Buffer.byteLength(text ?? "") > CURSOR_WINDOW_BYTES)) {
      throw new Error("Row too big to fit into CursorWindow");
    }
    // A text crosses to the phone as UTF-8, which cannot hold half an emoji.
    return rows.map(([key, text]) => [key, text && Buffer.from(text).toString()]);
  });
}

export default store;
