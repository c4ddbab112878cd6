import { StyleSheet, View } from "react-native";
import { TalyxDismissibleError } from "../TalyxDismissibleError";
import { ActiveCase } from "./case/ActiveCase";
import { patientStyles } from "./look";
import { SetupStep } from "./setup/SetupStep";
import { useTalyxPatient } from "./state/TalyxPatientContext";

export function TalyxPatientScreen() {
  const { step, isLoading, error, clearError, startCase } = useTalyxPatient();
  return (
    <View style={patientStyles.fill}>
      <TalyxDismissibleError message={error} onClose={clearError} containerStyle={styles.error} />
      {step === "setup" ? <SetupStep onStart={startCase} isLoading={isLoading} /> : <ActiveCase />}
    </View>
  );
}

const styles = StyleSheet.create({
  error: { marginHorizontal: 16, marginTop: 8 },
});
