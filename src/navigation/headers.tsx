import type { NativeStackNavigationOptions } from "expo-router";
import { BackButton } from "./BackButton";
import type { Route } from "./routes";

/** The defaults of every stack in the app. */
export const darkStack = {
  headerShown: false,
  contentStyle: { backgroundColor: "black" },
} satisfies NativeStackNavigationOptions;

function bareHeader(background: string, tint: string): NativeStackNavigationOptions {
  return {
    headerShown: true,
    headerStyle: { backgroundColor: background },
    headerShadowVisible: false,
    headerTintColor: tint,
    headerBackButtonDisplayMode: "minimal",
    headerBackTitle: "",
    title: "",
  };
}

type Look = { background?: string; tint?: string; fallback?: Route };

/** An untitled header whose back control also works when nothing lies beneath the screen. */
export function backHeader({ background = "black", tint = "white", fallback }: Look): NativeStackNavigationOptions {
  return { ...bareHeader(background, tint), headerLeft: () => <BackButton color={tint} fallback={fallback} /> };
}

export const blackHeader = backHeader({});
export const whiteHeader = backHeader({ background: "white", tint: "black" });
