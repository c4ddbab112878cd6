/*
 * Lays out the home page of a diploma: title, modules with their lessons, upcoming events and
 * calendar, in one scrolling page. A program without modules gets a message in place of the first
 * three. The calendar stands outside that choice and depends on the loaded classes alone, so it
 * can appear under the message too.
 */
import { StyleSheet, Text, useWindowDimensions } from "react-native";
import type { Program } from "@/backend/diplomas/programs";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { OzmiCalendar } from "../calendar/OzmiCalendar";
import { WIDE_WINDOW } from "../look";
import { useMaster } from "../program/MasterContext";
import { ScrollPage } from "../ScrollPage";
import { ActiveHome } from "./ActiveHome";
import { UpcomingSection } from "./UpcomingSection";

/** The dashboard of an enrolled user. */
export function ActiveScreenComponent({ program }: { program: Program }) {
  // The calendar is left out while this is empty, instead of being drawn without events.
  const { classes } = useMaster();
  return (
    <ScrollPage>
      {program.modules.items.length > 0 ? (
        <>
          <DiplomadoHeader title={program.title} />
          <ActiveHome data={program} />
          <UpcomingSection />
        </>
      ) : (
        <Text style={styles.empty}>Este diplomado aún no tiene módulos disponibles.</Text>
      )}
      {classes && <OzmiCalendar classes={classes.classLessons} />}
    </ScrollPage>
  );
}

function DiplomadoHeader({ title }: { title: string | null }) {
  // Read through a hook, so the title changes size when the window is resized or the device is
  // turned.
  const isWide = useWindowDimensions().width > WIDE_WINDOW;
  return (
    <Text role="heading" style={[styles.title, isWide && styles.wideTitle]}>
      {title}
    </Text>
  );
}

const styles = StyleSheet.create({
  title: { ...textStyles.title, padding: 16, fontSize: 26 },
  wideTitle: { fontSize: 36 },
  empty: {
    ...textStyles.body,
    paddingHorizontal: 32,
    paddingVertical: 80,
    color: colors.textMuted,
    textAlign: "center",
  },
});
