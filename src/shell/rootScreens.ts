import type { NativeStackNavigationOptions as Options } from "expo-router";
import { backHeader, blackHeader, darkStack, whiteHeader } from "@/navigation/headers";
import type { Path } from "@/navigation/routes";
import { presentAsSheet } from "@/platform/sheets/presentAsSheet";
import { colors } from "@/ui/theme/colors";

const sheet = (presentation: "modal" | "formSheet", detents: number[], more?: Options) =>
  presentAsSheet({
    presentation,
    sheetAllowedDetents: detents,
    sheetInitialDetentIndex: 0,
    sheetGrabberVisible: true,
    sheetCornerRadius: 20,
    contentStyle: darkStack.contentStyle,
    ...more,
  });

const cover: Options = { presentation: "fullScreenModal", gestureEnabled: false };
const noBackGesture: Options = { gestureEnabled: false, fullScreenGestureEnabled: false };
const noGrabber: Options = { sheetGrabberVisible: false };
const transparent: Options = { contentStyle: { backgroundColor: "transparent" } };

type ModalPath = Extract<Path, `/(modals)/${string}`>;

/**
 * The "(modals)" group has no stack of its own: the system presents only the screens of a stack that is already
 * showing, so the first sheet of a nested stack would lose its detents, grabber and swipe rule.
 */
const SCREENS: Record<ModalPath, Options> & Partial<Record<Path, Options>> = {
  "/(modals)/comments": sheet("modal", [0.45, 0.75], { sheetExpandsWhenScrolledToEdge: false }),
  "/(modals)/note": sheet("modal", [1], noGrabber),
  "/(modals)/ai-feedback": sheet("modal", [0.5]),
  "/(modals)/feature-request": sheet("modal", [0.9, 1], noGrabber),
  "/(modals)/general-review": sheet("modal", [0.4]),
  "/(modals)/playlist-menu": sheet("modal", [0.5, 1]),
  "/(modals)/calendar-event": sheet("modal", [0.5, 0.6]),
  "/(modals)/profile-edit": sheet("modal", [1]),
  "/(modals)/app-icon": sheet("formSheet", [0.6, 0.95]),
  "/(modals)/daily-challenge": sheet("modal", [0.85, 1]),
  "/(modals)/talyx-audio": sheet("formSheet", [0.9, 1]),
  "/(modals)/talyx-podcast": sheet("formSheet", [0.9, 1]),
  "/(modals)/talyx-flashcards": sheet("formSheet", [0.95, 1]),
  "/(modals)/notebook-switcher": sheet("formSheet", [0.5, 0.8]),
  "/(modals)/notebook-conversations": sheet("formSheet", [0.55, 0.9]),
  "/(modals)/talyx-infographic": cover,
  "/(modals)/talyx-document": cover,
  "/(modals)/download-article": sheet("formSheet", [0.9, 1]),
  "/(modals)/download-dx": sheet("formSheet", [0.9, 1]),
  "/(modals)/lesson-pdf": sheet("formSheet", [1]),
  "/(modals)/game-certificate": sheet("formSheet", [0.95, 1]),
  "/talyx-document-viewer": cover,
  "/talyx-infographic-viewer": cover,
  "/aprendizaje-interactivo": noBackGesture,
  "/aprendizaje-interactivo/[id]": noBackGesture,
  "/minigame-dev": noBackGesture,
  "/scholar": blackHeader,
  "/wizard": { ...blackHeader, title: "Registro" },
  "/house-picker": blackHeader,
  "/leaderboard": blackHeader,
  "/change-password-in": blackHeader,
  "/talk/[id]": blackHeader,
  "/diplomado-landing": blackHeader,
  "/webinar/[id]": blackHeader,
  "/list-options": blackHeader,
  "/my-content": whiteHeader,
  "/playlist/[id]": blackHeader,
  "/article/[id]": backHeader({ background: "transparent", tint: colors.mint }),
  "/dx/[id]": whiteHeader,
  "/playlist-form": sheet("modal", [0.5]),
  "/video-fullscreen": { gestureEnabled: false },
  "/talyx-reference": sheet("formSheet", [0.3, 0.6], {
    ...noGrabber,
    ...transparent,
    sheetExpandsWhenScrolledToEdge: true,
    sheetLargestUndimmedDetentIndex: "last",
  }),
  "/feature-video": sheet("formSheet", [0.92, 1], { ...transparent, sheetCornerRadius: 24 }),
};

/**
 * How the root stack shows a route. One that is not listed has no header and a black background. None is a "card": iOS
 * would push it beneath an open sheet, and with no presentation of its own a screen opens over that.
 */
export function rootScreenOptions(routeName: string): Options {
  const path = `/${routeName.replace(/\/index$/, "")}`;
  return { ...darkStack, ...SCREENS[path as Path] };
}
