/*
 * Shows a web page in a sliding full-screen modal. It holds no state: the close button and the
 * system's own close request both call `onClose`, and the parent then unmounts it by clearing the
 * address.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { Pressable, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { WebPageView } from "@/platform/html/WebPageView";
import { Modal } from "@/platform/Modal";
import { colors } from "@/ui/theme/colors";

/** The video page of a case, over the quiz. */
export function CaseVideo({ video, onClose }: { video: string; onClose: () => void }) {
  // The modal reaches under the status bar, so the page pads itself by the insets to keep the
  // close button and the web page clear of the screen's edges.
  const { top, bottom } = useSafeAreaInsets();
  return (
    <Modal animationType="slide" statusBarTranslucent onRequestClose={onClose}>
      <View style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
        <Pressable role="button" aria-label="Cerrar video" onPress={onClose} style={styles.close}>
          <Ionicons name="close" size={30} color="red" />
        </Pressable>
        <WebPageView address={video} label="Video del caso" />
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.black },
  close: { alignSelf: "flex-end", padding: 12 },
});
