import Ionicons from "@expo/vector-icons/Ionicons";
import type { ComponentProps, PropsWithChildren } from "react";
import { FormProvider } from "react-hook-form";
import { StyleSheet, Text, View } from "react-native";
import { OzmiButton } from "@/ui/OzmiButton";
import { GradeFields, StudyAreaFields } from "@/ui/profileFields/AcademicFields";
import { ChipInput } from "@/ui/profileFields/ChipInput";
import { ozmiCountries } from "@/ui/profileFields/countries";
import { FormInput } from "@/ui/profileFields/FormInput";
import { ozmiGenres } from "@/ui/profileFields/options";
import { SelectorInput } from "@/ui/profileFields/SelectorInput";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { profileStyles } from "../look";
import type { ProfileDraft } from "./useProfileDraft";

const AMBER = "#92400e";

/** Those that can be refused, from top to bottom. */
export const REQUIRED_FIELDS = ["academic_grade", "id", "study_area", "other", "institute", "country"] as const;

type RequiredField = (typeof REQUIRED_FIELDS)[number];
type Props = { draft: ProfileDraft; fieldRef: (name: RequiredField, view: View | null) => void };

export function EditInputs({ draft, fieldRef }: Props) {
  const { form, interests, changed, saving, save } = draft;
  const { control } = form;
  const placeOf =
    (...names: RequiredField[]) =>
    (view: View | null) => {
      for (const name of names) fieldRef(name, view);
    };

  return (
    <FormProvider {...form}>
      <Section title="Información Académica" icon="school-outline">
        <View ref={placeOf("academic_grade", "id")}>
          <GradeFields isProfile />
        </View>
        <View ref={placeOf("study_area", "other")}>
          <StudyAreaFields isProfile />
        </View>
        <View ref={placeOf("institute")}>
          <Text style={[textStyles.label, styles.label]}>Instituto</Text>
          <FormInput control={control} name="institute" placeholder="Institución actual" required />
        </View>
      </Section>
      <Section title="Intereses" icon="heart-outline">
        <ChipInput interests={interests.chosen} setInterests={interests.setChosen} textColor={colors.black} />
      </Section>
      <Section title="Datos Personales" icon="person-outline">
        <View ref={placeOf("country")}>
          <SelectorInput control={control} name="country" title="País" items={ozmiCountries} required isProfile />
        </View>
        <SelectorInput control={control} name="gender" title="Género" items={ozmiGenres} isProfile />
      </Section>
      <Section title="Sobre ti" icon="create-outline">
        <FormInput
          control={control}
          name="about"
          placeholder="Cuéntanos un poco sobre ti..."
          multiline
          numberOfLines={4}
        />
      </Section>
      {changed && (
        <View role="status" style={styles.banner}>
          <Ionicons name="alert-circle" size={18} color={AMBER} />
          <Text style={[textStyles.label, styles.bannerText]}>Tienes cambios sin guardar</Text>
        </View>
      )}
      <OzmiButton
        text="Guardar cambios"
        icon={<Ionicons name="checkmark-circle" size={20} color={colors.black} />}
        color={changed ? colors.mint : "#c4c8cc"}
        marginTop={0}
        disabled={!changed}
        loading={saving}
        style={styles.save}
        onPress={save}
      />
    </FormProvider>
  );
}

type SectionProps = PropsWithChildren<{ title: string; icon: ComponentProps<typeof Ionicons>["name"] }>;

function Section({ title, icon, children }: SectionProps) {
  return (
    <View style={styles.section}>
      <View style={styles.sectionHeader}>
        <Ionicons name={icon} size={18} color={colors.sky} />
        <Text role="heading" style={[profileStyles.heavy, styles.sectionTitle]}>
          {title}
        </Text>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { padding: 16, borderRadius: 16, backgroundColor: colors.white },
  sectionHeader: { flexDirection: "row", alignItems: "center", gap: 8, marginBottom: 6 },
  sectionTitle: { fontSize: 16 },
  label: { marginTop: 10, color: colors.black },
  banner: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    padding: 12,
    borderRadius: 12,
    backgroundColor: "#fef3c7",
  },
  bannerText: { color: AMBER },
  save: { minHeight: 52, borderRadius: 14 },
});
