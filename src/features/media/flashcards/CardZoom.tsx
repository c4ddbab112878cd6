import Feather from "@expo/vector-icons/Feather";
import Ionicons from "@expo/vector-icons/Ionicons";
import { StatusBar } from "expo-status-bar";
import { use, useState } from "react";
import { Pressable, StyleSheet } from "react-native";
import { GestureHandlerRootView } from "react-native-gesture-handler";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Modal } from "@/platform/Modal";
import { colors } from "@/ui/theme/colors";
import { ZoomableImage } from "@/ui/zoom/ZoomableImage";
import { PanelOpenContext } from "../interactiveVideo/PanelOpenContext";
import { CardAction } from "./CardAction";

/** The button that enlarges a card's picture, and the viewer that it opens. */
export function CardZoom({ url }: { url: string }) {
  const [open, setOpen] = useState(false);
  // A timed question closes the panel, and must not run out beneath the viewer.
  const panelOpen = use(PanelOpenContext);
  if (open && !panelOpen) setOpen(false);
  const insets = useSafeAreaInsets();
  const close = () => setOpen(false);
  return (
    <>
      <CardAction label="Ampliar imagen" onPress={() => setOpen(true)}>
        <Feather name="zoom-in" size={19} color={colors.black} />
      </CardAction>
      {open && (
        <Modal transparent statusBarTranslucent animationType="slide" onRequestClose={close}>
          <StatusBar hidden />
          {/* A modal is a window of its own, out of reach of the app's gesture root. */}
          <GestureHandlerRootView style={styles.ground}>
            <ZoomableImage uri={url} label="Imagen de la flashcard" />
            <Pressable
              role="button"
              aria-label="Cerrar imagen"
              hitSlop={12}
              onPress={close}
              style={[styles.close, { top: insets.top + 10, right: insets.right + 20 }]}
            >
              <Ionicons name="close" size={30} color="red" />
            </Pressable>
          </GestureHandlerRootView>
        </Modal>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: "rgba(0,0,0,0.5)" },
  close: { position: "absolute", borderRadius: 15, backgroundColor: "rgba(0,0,0,0.6)" },
});
