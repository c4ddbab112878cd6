/*
 * Lists a cover's resources in a modal sheet and opens the one that is tapped. The resources first
 * pass through withAddresses, and rows appear once that has loaded. Pictures go to an external
 * link with the sheet left open, while a PDF closes the sheet and opens in the viewer. On iOS that
 * PDF waits in a ref until the sheet reports that it is gone.
 */
import { useRef } from "react";
import { Platform, Pressable, StyleSheet, Text, View } from "react-native";
import { MINI_COLORS, STATE_LOOKS } from "@/features/interactive-kit/colors";
import { playMiniGameHaptic } from "@/features/interactive-kit/haptics";
import { SimpleModal } from "@/features/interactive-kit/SimpleModal";
import { parseColor, readableTextOn, toHex } from "@/lib/colors";
import { useNavigate } from "@/navigation/useNavigate";
import { openExternalLink } from "@/platform/links";
import { useRequest } from "@/ui/useRequest";
import { pdfRoute, withAddress } from "../resourceFile/storedPdf";
import type { CoverResource } from "./cover";

type Props = { visible: boolean; resources: CoverResource[]; accent: string; onClose: () => void };

/**
 * Promise.all keeps the order of the resources, whichever address comes first. A single rejection
 * would fail the whole list.
 */
const withAddresses = (resources: CoverResource[]) =>
  Promise.all(
    resources.map(async (resource) => ({ ...resource, file: await withAddress(resource.file, "GameCover") })),
  );

export function ResourcesSheet({ visible, resources, accent, onClose }: Props) {
  const navigate = useNavigate();
  const { outcome } = useRequest(() => withAddresses(resources));
  // Any outcome other than loaded gives an empty list, for which NoResources is drawn.
  const shown = outcome.status === "loaded" ? outcome.value : [];
  // A ref, because off iOS it is written and read within the same tap, when a state update would
  // not be visible yet. Changing it needs no render either.
  const waitingPdf = useRef<CoverResource | null>(null);

  // Called straight from open or by the sheet's onDismiss. Clearing the ref makes a second call,
  // or a dismissal with nothing chosen, do nothing.
  const openWaitingPdf = () => {
    if (waitingPdf.current) navigate.open(pdfRoute(waitingPdf.current.file, waitingPdf.current.viewerTitle));
    waitingPdf.current = null;
  };

  const open = (resource: CoverResource) => {
    const { isPdf, file } = resource;
    // A PDF may go ahead with a key alone, but a picture needs an address: key "a.pdf" with an
    // empty url passes only if isPdf is true. A row that fails here gives no haptic.
    if (!file.url && !(isPdf && file.key)) return;
    playMiniGameHaptic("tap");
    if (!isPdf) return void openExternalLink(file.url);
    // Set before onClose, since the dismissal that follows reads it.
    waitingPdf.current = resource;
    onClose();
    // iOS cannot present the viewer while this sheet is still leaving.
    if (Platform.OS !== "ios") openWaitingPdf();
  };

  return (
    <SimpleModal visible={visible} title="Recursos" onClose={onClose} onDismiss={openWaitingPdf}>
      {shown.length === 0 && <NoResources accent={accent} />}
      {shown.map((resource, position) => (
        <Pressable
          key={position}
          role="button"
          aria-label={resource.title}
          onPress={() => open(resource)}
          style={({ pressed }) => [styles.row, pressed && styles.pressed]}
        >
          <View style={[styles.badge, { backgroundColor: accent }]}>
            <Text style={[styles.kind, { color: readableTextOn(accent) }]}>{resource.isPdf ? "PDF" : "IMG"}</Text>
          </View>
          <View style={styles.texts}>
            <Text style={styles.title}>{resource.title}</Text>
            {resource.description ? <Text style={styles.description}>{resource.description}</Text> : null}
          </View>
          <Text style={[styles.glyph, { color: accent }]}>›</Text>
        </Pressable>
      ))}
    </SimpleModal>
  );
}

function NoResources({ accent }: { accent: string }) {
  // Only an accent written with "#" is tinted: the appended 22 is a hexadecimal alpha, 34 of 255
  // or about 13%. Any other notation, or one that doesn't parse, gets the grey.
  const rgb = accent.startsWith("#") ? parseColor(accent) : null;
  return (
    <View style={styles.empty}>
      <View style={[styles.badge, styles.emptyIcon, { backgroundColor: rgb ? `${toHex(rgb)}22` : "#F3F4F6" }]}>
        <Text style={[styles.glyph, { color: accent }]}>□</Text>
      </View>
      <Text style={styles.title}>No hay recursos disponibles</Text>
      <Text style={styles.description}>Pronto habrá contenido aquí</Text>
    </View>
  );
}

/**
 * The texts take the width left between badge and arrow, so a long title wraps instead of pushing
 * the arrow out of the row.
 */
const styles = StyleSheet.create({
  row: {
    ...STATE_LOOKS.plain,
    flexDirection: "row",
    alignItems: "center",
    gap: 14,
    padding: 14,
    borderRadius: 16,
    borderWidth: 1,
  },
  pressed: { opacity: 0.7 },
  badge: { width: 48, height: 48, alignItems: "center", justifyContent: "center", borderRadius: 14 },
  kind: { fontSize: 13, fontWeight: "900" },
  texts: { flex: 1, gap: 2 },
  title: { fontSize: 16, fontWeight: "800", color: MINI_COLORS.ink },
  description: { fontSize: 14, lineHeight: 19, color: MINI_COLORS.muted },
  glyph: { fontSize: 28, fontWeight: "800" },
  empty: { alignItems: "center", gap: 4, paddingVertical: 24 },
  emptyIcon: { width: 68, height: 68, marginBottom: 10, borderRadius: 20 },
});
