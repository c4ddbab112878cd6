import Ionicons from "@expo/vector-icons/Ionicons";
import type { ComponentProps, ReactNode } from "react";
import { colors } from "@/ui/theme/colors";
import { QIAComments } from "../panels/QIAComments";
import { QIAMenu } from "../panels/QIAMenu";

type Face = { icon: ReactNode; label: string };

/** One entry of a rail: a button that opens a panel, a button that acts at once, or a control that stands in the rail. */
export type QIARailElement =
  | (Face & {
      type?: undefined;
      component: ReactNode /** The content has a scrolling list of its own. */;
      scrolls?: true;
    })
  | (Face & { type: "button"; function: () => void; component?: undefined })
  | { type: "button"; component: NonNullable<ReactNode>; function?: undefined };

const face = (label: string, name: ComponentProps<typeof Ionicons>["name"]): Face => ({
  label,
  icon: <Ionicons name={name} size={20} color={colors.white} />,
});

/** The entries that screens fill the rails with. */
export const railEntries = {
  info: (component: ReactNode, icon: "book-outline" | "information-circle-outline" = "book-outline") => ({
    ...face("Información", icon),
    component,
  }),
  recommendations: (component: ReactNode) => ({ ...face("Recomendaciones", "book-outline"), component }),
  comments: (productId: string, productType: string) => ({
    ...face("Comentarios", "chatbubble-outline"),
    component: <QIAComments productId={productId} productType={productType} />,
    scrolls: true,
  }),
  help: () => ({ ...face("Ayuda", "help"), component: <QIAMenu /> }),
  flashcards: (component: ReactNode) => ({ ...face("Flashcards", "flash-outline"), component }),
  note: (openNote: () => void) => ({ ...face("Notas", "pencil"), type: "button", function: openNote }),
  /** It is unmounted whenever the rail hides, so the screen holds any state that must last, such as a like. */
  inline: (component: NonNullable<ReactNode>) => ({ type: "button", component }),
} satisfies Record<string, (...parts: never[]) => QIARailElement>;
