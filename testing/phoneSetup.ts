// The native halves of these libraries do not exist under Jest; each ships a stand-in of its own.
import "react-native-gesture-handler/jestSetup";
// Not from the library's index, which would find no `afterEach` here to clean up in.
import { configure } from "@testing-library/react-native/build/config";

// Many tests wait for a real local cloud, which a busy machine slows down.
configure({ asyncUtilTimeout: 20_000 });

jest.mock("@react-native-community/netinfo", () => require("@react-native-community/netinfo/jest/netinfo-mock"));
jest.mock("react-native-keyboard-controller", () => require("react-native-keyboard-controller/jest"));
jest.mock("react-native-safe-area-context", () => require("react-native-safe-area-context/jest/mock").default);

// These ship none that works, so ours are in ./device.
jest.mock("expo-file-system", () =>
  require("./device/fileSystem").withDownloads(jest.requireActual("expo-file-system")),
);
jest.mock("@react-native-async-storage/async-storage", () => require("./device/keyValueStore"));
jest.mock("react-native/Libraries/AppState/AppState", () => require("./device/appState"));
jest.mock("expo/src/winter/fetch/ExpoFetchModule", () => require("./device/fetch"));
jest.mock("expo-alternate-app-icons", () => require("./device/appIcons"));
jest.mock("expo-calendar", () => require("./device/calendar"));
jest.mock("expo-media-library", () => require("./device/photoLibrary"));
jest.mock("expo-notifications", () => require("./device/notifications"));
jest.mock("expo-audio", () => require("./device/audio"));
jest.mock("expo-video", () => require("./device/video"));
jest.mock("@react-native-community/datetimepicker", () => "DateTimePicker");
jest.mock("expo-widgets", () => ({ createWidget: () => ({ updateSnapshot: jest.fn() }) }));
jest.mock("react-native-webview", () => ({ WebView: "WebView" }));
// Nothing is animated here, so no modal has to wait for another to leave.
jest.mock("@/platform/Modal", () => ({ Modal: require("react-native").Modal }));
jest.mock("@/platform/assetText", () => ({ readAssetText: async () => "" }));
jest.mock("@/platform/skiaRuntime", () => require("./device/skiaRuntime"));
jest.mock("@shopify/react-native-skia", () =>
  require("@shopify/react-native-skia/lib/commonjs/mock").Mock(globalThis.CanvasKit),
);
jest.mock("expo-crypto", () => ({
  ...jest.requireActual("expo-crypto"),
  randomUUID: require("node:crypto").randomUUID,
}));
require("react-native").NativeModules.AmplifyRTNCore = require("./device/amplifyCore").AmplifyRTNCore;

// On a phone Amplify replaces `URL` by a class that lacks some of the standard's methods.
require("@aws-amplify/react-native").loadUrlPolyfill();

// Amplify would announce its reachability listener and the local cloud's endpoints in every test file.
Object.assign(globalThis, { LOG_LEVEL: "ERROR" });

// Nothing is laid out here, and a list that measures no room draws no rows.
jest.mock("@shopify/flash-list/dist/recyclerview/utils/measureLayout", () => {
  const box = (width: number, height: number) => () => ({ x: 0, y: 0, width, height });
  return {
    ...jest.requireActual("@shopify/flash-list/dist/recyclerview/utils/measureLayout"),
    measureParentSize: box(390, 844),
    measureFirstChildLayout: box(390, 844),
    measureItemLayout: box(390, 200),
  };
});

// Nothing scrolls either, and Reanimated would warn of each page whose offset it cannot follow.
jest.mock("react-native-reanimated/lib/module/hook/useScrollOffset", () => ({
  useScrollOffset: () => require("react-native-reanimated").useSharedValue(0),
}));
