/*
 * Presents a PDF with a button that opens it in the app's viewer. An address is requested when the
 * screen appears, so that a press can usually open the file at once, and the press itself asks
 * again if there is still none. The continue bar waits until the file was opened, unless there is
 * no file to open.
 */
import { useState } from "react";
import { ActivityIndicator, StyleSheet, Text, View } from "react-native";
import { ContinueBar } from "@/features/interactive-kit/ContinueBar";
import { MINI_COLORS } from "@/features/interactive-kit/colors";
import { chapterFields } from "@/features/interactive-kit/content";
import type { MiniGameProps } from "@/features/interactive-kit/contract";
import { GameTitle } from "@/features/interactive-kit/GameTitle";
import { gameStyles } from "@/features/interactive-kit/gameStyles";
import { playMiniGameHaptic } from "@/features/interactive-kit/haptics";
import { MiniGameShell } from "@/features/interactive-kit/MiniGameShell";
import { GameImage } from "@/features/interactive-kit/pictures/GameImage";
import { useNavigate } from "@/navigation/useNavigate";
import { ScalePressable } from "@/ui/press/ScalePressable";
import { fonts } from "@/ui/theme/fonts";
import { useRequest } from "@/ui/useRequest";
import { useSingleRun } from "@/ui/useSingleRun";
import { NotebookIllustration } from "./NotebookIllustration";
import { readResourceFile } from "./resourceFile";
import { lacksAddress, pdfRoute, withAddress } from "./storedPdf";

export function GameFile(props: MiniGameProps) {
  const navigate = useNavigate();
  const file = readResourceFile(chapterFields(props));
  // A key alone is enough, since the viewer can be given the key without an address.
  const hasFile = Boolean(file.pdf.key || file.pdf.url);
  const [opened, setOpened] = useState(false);
  const { outcome } = useRequest(() => withAddress(file.pdf, "GameFile"));
  // While the request runs, or if it fails, the file stays as the settings gave it, so the code
  // below always has one to work with.
  const pdf = outcome.status === "loaded" ? outcome.value : file.pdf;

  // Without a file the press only gives a warning haptic and opens nothing.
  const opening = useSingleRun(async () => {
    if (!hasFile) return playMiniGameHaptic("warning");
    // Returns at once if the address is known or there is no key to sign, so this waits only after
    // an early request that brought no address. If signing gives no address again, the route still
    // carries the key.
    const addressed = await withAddress(pdf, "GameFile");
    playMiniGameHaptic("tap");
    // Set before navigating, so the note and the continue bar are in place when the player comes
    // back from the viewer.
    setOpened(true);
    navigate.open(pdfRoute(addressed, file.viewerTitle));
  });
  // Only a file with a key and no address can be busy. One that came with its address can be
  // opened from the first render, whatever the request is doing. Once the early request has ended
  // without an address, the button is free again for another try.
  const busy = lacksAddress(pdf) && (outcome.status === "loading" || opening.busy);

  return (
    <MiniGameShell backgroundColor={file.backgroundColor}>
      <GameTitle title={file.title} subtitle={file.subtitle} titleStyle={styles.title} subtitleStyle={styles.title} />
      <View style={[gameStyles.card, styles.description]}>
        <Text style={[gameStyles.bodyText, styles.centred]}>{file.description}</Text>
      </View>
      <View style={styles.stage}>
        <GameImage
          asset={file.illustration}
          contentFit="contain"
          style={styles.illustration}
          fallback={<NotebookIllustration />}
        />
        <ScalePressable
          aria-label="Abrir recurso"
          pressedScale={0.96}
          disabled={busy}
          onPress={opening.run}
          style={[styles.download, busy && styles.busy]}
        >
          {busy ? <ActivityIndicator color={MINI_COLORS.ink} /> : <Text style={styles.arrow}>↓</Text>}
        </ScalePressable>
      </View>
      <View style={styles.foot}>
        {opened && <Text style={[styles.note, styles.centred]}>Recurso abierto en la app.</Text>}
        <ContinueBar visible={opened || !hasFile} onContinue={() => props.onNextClick(true)} />
      </View>
    </MiniGameShell>
  );
}

/**
 * The foot's minimum height holds room below the button before the note and the continue bar
 * appear, so the stage shifts less when they do.
 */
const styles = StyleSheet.create({
  title: { fontFamily: fonts.overlockBold, fontSize: 18, lineHeight: 24, textAlign: "center" },
  centred: { textAlign: "center" },
  description: { padding: 18 },
  stage: { flexGrow: 1, alignItems: "center", justifyContent: "center", gap: 22 },
  illustration: { width: 210, height: 210, borderRadius: 20 },
  download: {
    width: 66,
    height: 66,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 33,
    backgroundColor: "#A8C5B8",
    boxShadow: "0 6px 14px rgba(11,16,32,0.18)",
  },
  busy: { opacity: 0.6 },
  arrow: { fontSize: 30, fontWeight: "800", color: MINI_COLORS.ink },
  foot: { minHeight: 84, justifyContent: "flex-end", gap: 12 },
  note: { fontSize: 14, lineHeight: 20, fontWeight: "700", color: "#15803D" },
});
