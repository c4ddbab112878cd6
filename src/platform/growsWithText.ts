import type { TextStyle } from "react-native";

/** Lets a multi-line input grow with its text, up to its `maxHeight`. A phone's input does so by itself. */
export const growsWithText: TextStyle = {};
