/*
 * Lists the downloads of one kind under a heading, one row per product. A course row folds open to
 * show its lessons, while a row of another kind opens its content directly. The press handler is
 * chosen from the entry's `type` and, for videos, from whether the download is done, and
 * DownloadRow receives it or null. Each row also gets a `place`, the address by which its entry is
 * removed later.
 */
import { Fragment } from "react";
import { StyleSheet, Text, View } from "react-native";
import { type DownloadItem, type DownloadKind, type DownloadMap, isDone } from "@/features/downloads/downloadItem";
import type { Navigate } from "@/navigation/useNavigate";
import { useNavigate } from "@/navigation/useNavigate";
import { useAccordion } from "@/ui/accordion/useAccordion";
import { textStyles } from "@/ui/theme/text";
import { DownloadRow } from "./DownloadRow";

/** Null for a video that has not arrived yet. `itemId` names it in the viewing events. */
function playerOf(entry: DownloadItem, itemId: string, navigate: Navigate) {
  const params = { itemId, title: entry.title, video: entry.video };
  // The test runs while rendering, so a row gets its handler on the first render after the
  // download is done, and null until then.
  return isDone(entry) ? () => navigate.open({ pathname: "/video-fullscreen", params }) : null;
}

/**
 * Articles and `dx` entries pass only their id and open in their own modals. What remains is
 * treated as video: an entry with type "qx" and id "42" reports itself as "qx/42".
 */
function openerOf(entry: DownloadItem, navigate: Navigate) {
  const { id, type } = entry;
  if (type === "articles") return () => navigate.open({ pathname: "/(modals)/download-article", params: { id } });
  if (type === "dx") return () => navigate.open({ pathname: "/(modals)/download-dx", params: { id } });
  return playerOf(entry, `${type}/${id}`, navigate);
}

type Props = { kind: DownloadKind; title: string; products: DownloadMap };

export function DownloadProducts({ kind, title, products }: Props) {
  const navigate = useNavigate();
  const section = useAccordion();
  return (
    <View style={styles.section}>
      <Text role="heading" style={[textStyles.heading, styles.title]}>
        {title}
      </Text>
      {Object.values(products).map((entry) => {
        const { id } = entry;
        // For a lesson the place also needs the lesson's id, which Lessons adds, since `id` there
        // names the course.
        const row = { entry, place: { kind, id } };
        if (kind !== "courses")
          return <DownloadRow key={id} {...row} line={entry.subtitle} onPress={openerOf(entry, navigate)} />;

        const { open, onToggle } = section(id);
        // A course without `course_lessons` counts as empty and reads "0 lecciones descargadas";
        // exactly one lesson gives "1 lección descargada".
        const lessons = Object.values(entry.course_lessons ?? {});
        const line = `${lessons.length} ${lessons.length === 1 ? "lección descargada" : "lecciones descargadas"}`;
        return (
          <Fragment key={id}>
            <DownloadRow {...row} line={line} expanded={open} onPress={onToggle} />
            {open && <Lessons lessons={lessons} courseId={id} />}
          </Fragment>
        );
      })}
    </View>
  );
}

/**
 * A lesson's event name carries its course too, as in "curso/7?leccion=3". Without a subtitle no
 * duration is built, and DownloadRow then leaves the second line out.
 */
function Lessons({ lessons, courseId }: { lessons: DownloadItem[]; courseId: string }) {
  const navigate = useNavigate();
  return (
    <View style={styles.lessons}>
      {lessons.map((lesson) => (
        <DownloadRow
          key={lesson.id}
          entry={lesson}
          place={{ kind: "courses", id: courseId, lesson: lesson.id }}
          line={lesson.subtitle && `Duración: ${lesson.subtitle} min.`}
          onPress={playerOf(lesson, `curso/${courseId}?leccion=${lesson.id}`, navigate)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 10 },
  title: { fontSize: 24 },
  lessons: { gap: 8, marginLeft: 16 },
});
