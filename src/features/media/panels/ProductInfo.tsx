/*
 * Lays out the information panel of a surgery, talk or lesson: headings, teachers, description,
 * company link, an optional list and references. `type` decides where the teachers come from and
 * how the list is titled, while the link and the references are read from `element` in each case.
 * It holds no state, so what it shows follows from its props alone.
 */
import type { ComponentProps, ReactNode } from "react";
import { StyleSheet, Text, View } from "react-native";
import type { StorageReference } from "@/backend/storage/addresses";
import { EnterpriseLink } from "@/ui/EnterpriseLink";
import { TeachersComponent } from "@/ui/teachers/TeachersComponent";
import { TeachersListinLesson } from "@/ui/teachers/TeachersListinLesson";
import type { TeacherLinks } from "@/ui/teachers/teacher";
import { textStyles } from "@/ui/theme/text";
import { References } from "../references/References";

type Props = {
  type: "Surgery" | "Talk" | "Lesson";
  title?: string | null;
  /** The line over the title. */
  firstText?: string | null;
  description?: string | null;
  /** A lesson's. Other items name theirs in `element`. */
  teachers?: TeacherLinks;
  /** Recommendations, or a course's lessons. It must not scroll by itself. */
  list?: ReactNode;
  /**
   * Only these fields of the item are needed, so a caller can pass a larger record.
   */
  element: {
    id: string;
    teachers?: { items?: TeacherLinks } | null;
    doctor?: string | null;
    enterprise_link?: ComponentProps<typeof EnterpriseLink>["link"];
    reference?: StorageReference | null;
  };
};

export function ProductInfo({ type, title, firstText, description, teachers, list, element }: Props) {
  // A lesson takes its teachers from the `teachers` prop and titles the list "Lecciones:". A
  // surgery or talk uses `element.teachers` with `element.doctor` and titles it
  // "Recomendaciones:". Without a list, its heading goes too.
  const isLesson = type === "Lesson";
  return (
    <View style={styles.panel}>
      <Text style={[textStyles.label, styles.firstText]}>{firstText}</Text>
      <Text role="heading" style={[textStyles.strong, styles.title]}>
        {title}
      </Text>
      {isLesson ? (
        <TeachersListinLesson array={teachers} />
      ) : (
        <TeachersComponent teachers={element.teachers} author={element.doctor} isDark isFeed />
      )}
      <Text style={[textStyles.body, styles.description]}>{description}</Text>
      <EnterpriseLink link={element.enterprise_link} />
      {list ? (
        <>
          <Text role="heading" style={[textStyles.strong, styles.listTitle]}>
            {isLesson ? "Lecciones:" : "Recomendaciones:"}
          </Text>
          {list}
        </>
      ) : null}
      <References reference={element.reference} isQIA />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { paddingTop: 14 },
  firstText: { marginBottom: 4, fontSize: 9, letterSpacing: 1, textTransform: "uppercase" },
  title: { fontSize: 16 },
  description: { marginVertical: 6, fontSize: 12, lineHeight: 17 },
  listTitle: { marginTop: 12, marginBottom: 6 },
});
