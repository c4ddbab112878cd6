/*
 * Lists the options for one profile field and saves the tapped one. The field's name comes in as
 * `itemId` and is looked up in a table; an unknown name ends in a message instead of a list. A tap
 * changes the profile in the session first and sends the value to the backend afterwards, then
 * either closes the screen or puts the old value back.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { FlatList, Pressable, StyleSheet, Text } from "react-native";
import { updateUserData } from "@/backend/user/profileUpdates";
import { useNavigate } from "@/navigation/useNavigate";
import { useUser } from "@/session/UserContext";
import { useProfileChange } from "@/session/useProfileChange";
import { LoadFailure } from "@/ui/loading/LoadFailure";
import { ProfileGate } from "@/ui/ProfileGate";
import { ozmiCountries } from "@/ui/profileFields/countries";
import { ozmiAcademicGrades, ozmiGenres } from "@/ui/profileFields/options";
import { ozmiStudyAreas } from "@/ui/profileFields/studyAreas";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { useSingleRun } from "@/ui/useSingleRun";
import { showSaveFailure } from "./saveFailure";

/**
 * Each `field` serves three times: it is matched against `itemId`, it is the key in the session's
 * profile, and it is the name sent to the backend. All three must agree when a row is added.
 */
const TABLES = [
  { field: "gender", options: ozmiGenres },
  { field: "country", options: ozmiCountries },
  { field: "academic_grade", options: ozmiAcademicGrades },
  { field: "study_area", options: ozmiStudyAreas },
] as const;

type Props = { itemId?: string; current_value?: string };

/** Lists the values of one profile field, and saves the one that is tapped. */
export function ListOptions({ itemId, current_value }: Props) {
  const { user } = useUser();
  const changeProfile = useProfileChange();
  const leave = useNavigate().close;
  const table = TABLES.find(({ field }) => field === itemId);

  // The old value is read before the change, as the way back depends on it. Going from A to B, the
  // session shows B at once; if updateUserData gives a falsy result, A returns, the failure is
  // shown and the list stays open for another try.
  const { run: setField } = useSingleRun(async (value: string) => {
    if (!table) return;
    const previous = user.data[table.field].value;
    changeProfile(() => ({ [table.field]: value }));
    if (await updateUserData(table.field, value)) return void leave();
    changeProfile(() => ({ [table.field]: previous }));
    showSaveFailure();
  });

  // This exit has to come after the hooks above, which React needs to run in the same order on
  // every render.
  if (!table) return <LoadFailure message="No hay opciones para este dato." />;
  // The check mark follows the `current_value` passed in, not the session, so it does not move to
  // the tapped row while the save is running. Without that prop no row is marked. Options double
  // as keys and must be unique within their list.
  return (
    <ProfileGate>
      <FlatList<string>
        data={table.options}
        keyExtractor={(option) => `option:${option}`}
        initialNumToRender={16}
        contentContainerStyle={styles.list}
        renderItem={({ item }) => (
          <Pressable
            aria-label={item || "Sin elegir"}
            role="radio"
            aria-checked={item === current_value}
            onPress={() => setField(item)}
            style={({ pressed }) => [styles.row, pressed && styles.pressed]}
          >
            <Text style={[textStyles.strong, styles.option]}>{item}</Text>
            {item === current_value && <Ionicons name="checkmark-circle" size={24} color={colors.aqua} />}
          </Pressable>
        )}
      />
    </ProfileGate>
  );
}

/**
 * The text takes the free width, which keeps the check mark at the right edge, and a long option
 * can wrap because the row has only a minimum height.
 */
const styles = StyleSheet.create({
  list: { gap: 8, padding: 16, paddingBottom: 48 },
  row: {
    minHeight: 56,
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: 12,
    backgroundColor: colors.surface,
  },
  pressed: { backgroundColor: colors.raised },
  option: { flex: 1, fontSize: 18 },
});
