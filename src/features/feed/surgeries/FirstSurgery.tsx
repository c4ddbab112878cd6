/*
 * Shows one surgery, picked at random from the loaded list, as the large opening block of a page.
 * A random fraction is drawn at mount and scaled by the collection's total to give the index.
 * While the collection loads, a skeleton stands in, and when the index finds no surgery the block
 * disappears. The play button and the tool buttons share one handler that opens the surgery's
 * page.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { useState } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { Likes } from "@/features/actions/Likes";
import { productRoute } from "@/navigation/productRoutes";
import { useNavigate } from "@/navigation/useNavigate";
import { Skeleton } from "@/ui/loading/Skeleton";
import { OzmiButton } from "@/ui/OzmiButton";
import { TeachersComponent } from "@/ui/teachers/TeachersComponent";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import type { FeedCollections } from "../state/feedState";
import { SurgeryStill } from "./SurgeryStill";

/**
 * Each label is both the React key and the accessible name of a button that shows just an icon, so
 * the labels must stay distinct. `as const` keeps the icon names literal, as the typed `name` prop
 * needs.
 */
const TOOLS = [
  { label: "Notas", icon: "pencil" },
  { label: "Flashcards", icon: "flash" },
  { label: "Comentarios", icon: "chatbubble" },
] as const;

/**
 * Widths of the skeleton's text bars, from top to bottom. They repeat, so the bars are keyed by
 * index, which is stable because the list never changes.
 */
const LINES = ["50%", "75%", "50%", "50%", "50%", "60%", "70%", "80%"] as const;

export function FirstSurgery({ surgeries }: Pick<FeedCollections, "surgeries">) {
  const navigate = useNavigate();
  // Drawn once: with each further page of the list, another height up here would move it under the reader.
  const [draw] = useState(Math.random);
  // The draw is at least 0 and below 1, so the index stays below the total: with 20 surgeries,
  // 0.37 gives 7.4 and so index 7. An empty list gives index 0 and no surgery.
  const surgery = surgeries.data[Math.floor(draw * surgeries.total)];

  if (surgeries.loading) {
    return (
      <View style={styles.skeleton}>
        <Skeleton height={250} radius={0} />
        {LINES.map((width, index) => (
          <Skeleton key={index} height={14} width={width} />
        ))}
      </View>
    );
  }
  // Also covers an index beyond the items in `data`. The hooks stand above these early returns,
  // since React needs them in the same order at every render.
  if (!surgery) return null;
  const open = () => navigate.open(productRoute("Surgery", surgery.id));

  // Keyed by the surgery, so that another pick mounts a new block instead of passing the state of
  // the old still on to it.
  return (
    <View key={surgery.id}>
      <SurgeryStill surgery={surgery} isBanner time={15} />
      <View style={styles.panel}>
        <Text style={styles.eyebrow}>Programación del mes</Text>
        <Text role="heading" style={styles.title}>
          {surgery.title}
        </Text>
        <TeachersComponent center author={surgery.doctor} teachers={surgery.teachers} />
        <OzmiButton
          text="Ver cirugía"
          color={colors.error}
          letterColor={colors.white}
          icon={<Ionicons name="play" size={14} color={colors.white} />}
          onPress={open}
          style={styles.button}
        />
        <Text style={styles.description}>{surgery.desc}</Text>
        <View style={styles.tools}>
          <Likes product={surgery} isQx size={20} color={colors.black} />
          {TOOLS.map(({ label, icon }) => (
            <Pressable key={label} role="button" aria-label={label} onPress={open} style={styles.tool}>
              <Ionicons name={icon} size={18} color={colors.black} />
            </Pressable>
          ))}
        </View>
      </View>
    </View>
  );
}

/**
 * The radius of a tool is half its 44-point side, which makes the outline a circle. Change both
 * together.
 */
const styles = StyleSheet.create({
  skeleton: { alignItems: "center", gap: 12 },
  panel: { alignItems: "center", gap: 8, padding: 24, backgroundColor: colors.white },
  eyebrow: {
    color: colors.grey,
    fontFamily: fonts.medium,
    fontSize: 11,
    letterSpacing: 1.4,
    textTransform: "uppercase",
  },
  title: { color: colors.black, fontFamily: fonts.bold, fontSize: 26, textAlign: "center" },
  button: { width: "50%" },
  description: {
    marginTop: 10,
    color: colors.black,
    fontFamily: fonts.medium,
    fontSize: 14,
    lineHeight: 20,
    textAlign: "center",
  },
  tools: { flexDirection: "row", alignItems: "center", gap: 16, marginTop: 10 },
  tool: {
    width: 44,
    height: 44,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderRadius: 22,
    borderColor: colors.black,
  },
});
