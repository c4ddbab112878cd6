/*
 * Writes the names of an item's teachers one under another, each followed by a licence line when
 * there is a `medical_id`. The links are first reduced to the teachers that still exist; if none
 * remain, the plain `author` takes their place as a single entry.
 */
import { Fragment } from "react";
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from "react-native";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { linkedTeachers, type TeacherLinks } from "./teacher";

type Props = {
  teachers?: { items?: TeacherLinks } | null;
  /** Shown when the item has no teachers. */
  author?: string | null;
  isDark?: boolean;
  center?: boolean;
  isFeed?: boolean;
  /** For the names; the licence lines keep their look. */
  style?: StyleProp<TextStyle>;
};

/** The author lines of a content item. */
export function TeachersComponent({ teachers, author, isDark, center, isFeed, style }: Props) {
  const linked = linkedTeachers(teachers?.items);
  // The substitute has the same two fields as a teacher, so one loop draws both cases, and its
  // null `medical_id` keeps the licence line away.
  const authors = linked.length > 0 ? linked : [{ name: author, medical_id: null }];
  const aligned = center && styles.centered;
  // Later entries win: `compact` brings the size from 16 down to 12, and the caller's `style` can
  // override everything before it.
  const nameStyle = [styles.name, isDark && styles.onDark, isFeed && styles.compact, aligned, style];
  return (
    <View style={[styles.block, isFeed && styles.feedBlock]}>
      {authors.map(({ name, medical_id }, index) => (
        <Fragment key={index}>
          <Text style={nameStyle}>{name}</Text>
          {medical_id ? (
            <Text style={[styles.licence, !isDark && styles.licenceOnLight, aligned]}>Ced. Prof. : {medical_id}</Text>
          ) : null}
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { marginTop: 10, gap: 2 },
  feedBlock: { marginBottom: 15 },
  name: { fontFamily: fonts.light, fontSize: 16, color: colors.black },
  onDark: { color: colors.white },
  compact: { fontSize: 12 },
  centered: { textAlign: "center" },
  licence: { fontFamily: fonts.light, fontSize: 13, color: "lightgrey" },
  licenceOnLight: { color: colors.grey },
});
