/*
 * Lets the user choose up to five interests from a list read from the backend. The caller owns the
 * chosen tags, and each toggle hands it a new array. The sheet works with plain names, so tags are
 * turned into names for display and looked up by name when a row is pressed. The offered tags must
 * arrive once before the picker shows.
 */
import { useEffect, useState } from "react";
import { StyleSheet, Text, View } from "react-native";
import { getInterestOptions } from "@/backend/user/interestOptions";
import type { InterestTag } from "@/backend/user/profileRecords";
import { showAlert } from "@/platform/dialogs";
import { LoadingComponent } from "@/ui/loading/LoadingComponent";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { textStyles } from "@/ui/theme/text";
import { OptionSheet } from "./OptionSheet";
import { PickerBox } from "./PickerBox";

const MAX_INTERESTS = 5;
const TITLE = "Selecciona tus intereses";

/**
 * The name is what tells tags apart here, not the id. Tags without a name all become the empty
 * string and so share one row.
 */
const nameOf = (tag: InterestTag) => tag.name ?? "";

type Props = {
  interests: readonly InterestTag[];
  setInterests: (interests: InterestTag[]) => void;
  disabled?: boolean;
  /** For the note under the picker, and the spinner. */
  textColor?: string;
};

export function ChipInput({ interests, setInterests, disabled, textColor = colors.white }: Props) {
  // Null means that the first read is still running, which shows the spinner; an empty array means
  // that it ended with nothing to offer.
  const [offered, setOffered] = useState<InterestTag[] | null>(null);
  // What was chosen when the sheet opened. A tag that is no longer offered keeps a row, so that it can be dropped.
  const [heldAtOpening, setHeldAtOpening] = useState<readonly InterestTag[]>([]);
  const [open, setOpen] = useState(false);

  useEffect(() => {
    void getInterestOptions().then(setOffered);
  }, []);

  // This return has to stay below the hooks, which must run in the same order on every render.
  if (!offered) return <LoadingComponent color={textColor} />;

  const chosenNames = interests.map(nameOf);
  // The set keeps the first of equal names, so offered tags lead and only the missing held ones
  // are added. Offered A to E with Retirado held gives A, B, C, D, E, Retirado.
  const listedNames = [...new Set([...offered, ...heldAtOpening].map(nameOf))];

  const openSheet = () => {
    // None are offered when the read failed.
    if (offered.length === 0) void getInterestOptions().then(setOffered);
    setHeldAtOpening(interests);
    setOpen(true);
  };

  // Dropping is tested before the limit, otherwise a full choice of five could not be reduced.
  const toggle = (name: string) => {
    // Held tags are searched first, so one that is dropped and picked again while the sheet is
    // open comes back with its own id.
    const tag = [...heldAtOpening, ...offered].find((candidate) => nameOf(candidate) === name);
    if (chosenNames.includes(name)) setInterests(interests.filter((chosen) => nameOf(chosen) !== name));
    else if (interests.length >= MAX_INTERESTS) showAlert("Has alcanzado el número máximo de elementos seleccionados.");
    else if (tag) setInterests([...interests, tag]);
  };

  return (
    <View style={styles.field}>
      <PickerBox
        label={TITLE}
        value={chosenNames.join(", ")}
        placeholder={TITLE}
        disabled={disabled}
        onPress={openSheet}
      >
        <View style={styles.badges}>
          {interests.map(({ id, name }) => (
            <Text key={id} numberOfLines={1} style={styles.badge}>
              {name}
            </Text>
          ))}
        </View>
      </PickerBox>
      {interests.length > 0 && (
        <Text style={[textStyles.caption, { color: textColor }]}>Ya seleccionaste tus intereses.</Text>
      )}
      <OptionSheet
        multiple
        visible={open}
        title={TITLE}
        items={listedNames}
        chosen={chosenNames}
        onPick={toggle}
        onClose={() => setOpen(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  field: { width: "100%", marginVertical: 5, gap: 8 },
  badges: { flexDirection: "row", flexWrap: "wrap", gap: 6 },
  badge: {
    overflow: "hidden",
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderRadius: 14,
    backgroundColor: "#d6fbf3",
    fontFamily: fonts.medium,
    fontSize: 12,
    color: "#05493d",
  },
});
