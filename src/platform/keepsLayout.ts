import type { ViewStyle } from "react-native";

/** For a wrapper whose one child need not be laid out again when a neighbour grows. A phone sees to that by itself. */
export const keepsLayout: Omit<ViewStyle, "display"> = {};
