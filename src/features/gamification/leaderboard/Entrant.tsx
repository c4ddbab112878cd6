/*
 * Renders the avatar and the column of names as a fragment, so both become direct items of the row
 * that the caller lays out.
 */
import type { PropsWithChildren } from "react";
import { StyleSheet, Text, View } from "react-native";
import { Avatar } from "@/ui/Avatar";
import { textStyles } from "@/ui/theme/text";
import { displayName, getInitials, type Person } from "./standings";

/** The avatar and name in an entry's line. The children go under the name. */
export function Entrant({ user, children }: PropsWithChildren<{ user: Person }>) {
  // `user` may be missing, in which case the initials are asked for without names.
  return (
    <>
      <Avatar size={40} initials={getInitials(user?.first_name, user?.last_name)} />
      <View style={styles.names}>
        <Text numberOfLines={1} style={styles.name}>
          {displayName(user)}
        </Text>
        {children}
      </View>
    </>
  );
}

/**
 * The column takes the width left in the row, which pushes a following score to the far edge and
 * cuts a long name to one line.
 */
const styles = StyleSheet.create({
  names: { flex: 1, gap: 2 },
  name: { ...textStyles.label, fontSize: 15 },
});
