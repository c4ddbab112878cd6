/*
 * Draws the entries of `shownNotices` as a column of banners above the rest of the app. A banner
 * leaves by taking its own id out of that list, whether its time is up, it is pressed or it is
 * dismissed, and the store then renders the column without it.
 */
import { useEffect } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { useStore } from "@/lib/store";
import { TopLayer } from "../TopLayer";
import { type Notice, shownNotices } from "./shownNotices";

const SHOWN_MS = 8000;

export function NoticeHost() {
  const notices = useStore(shownNotices);
  return (
    <TopLayer>
      <View style={styles.column}>
        {notices.map(({ id, item }) => (
          <Banner key={id} id={id} notice={item} />
        ))}
      </View>
    </TopLayer>
  );
}

function Banner({ id, notice }: { id: number; notice: Notice }) {
  // The effect depends on the id alone, so a notice that arrives later does not restart the time
  // of those already shown. A banner that goes early clears its timer.
  useEffect(() => {
    const timer = setTimeout(() => shownNotices.remove(id), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [id]);

  const open = () => {
    // The action runs only if this press is what removed the notice, so a second press on a banner
    // already taken out does nothing.
    if (shownNotices.remove(id)) notice.onPress?.();
  };
  return (
    <View style={styles.banner}>
      <Pressable role="button" aria-label={`Notificación: ${notice.title}`} onPress={open} style={styles.texts}>
        <Text style={styles.title}>{notice.title}</Text>
        <Text numberOfLines={3} style={styles.body}>
          {notice.body}
        </Text>
      </Pressable>
      <Pressable
        role="button"
        aria-label="Descartar aviso"
        onPress={() => shownNotices.remove(id)}
        style={styles.close}
      >
        <Text style={styles.cross}>×</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1, padding: 10, gap: 8, alignItems: "center", pointerEvents: "box-none" },
  banner: {
    width: "100%",
    maxWidth: 420,
    flexDirection: "row",
    borderRadius: 18,
    borderWidth: 1,
    borderColor: "rgba(0,255,209,0.35)",
    backgroundColor: "#1c1d21",
    boxShadow: "0 10px 30px rgba(0,0,0,0.55)",
    pointerEvents: "auto",
  },
  texts: { flex: 1, paddingVertical: 12, paddingLeft: 16, gap: 2 },
  title: { color: "white", fontSize: 15, fontWeight: "700" },
  body: { color: "#c4c6cc", fontSize: 14, lineHeight: 19 },
  close: { width: 44, alignItems: "center", justifyContent: "center" },
  cross: { color: "#8e9199", fontSize: 22 },
});
