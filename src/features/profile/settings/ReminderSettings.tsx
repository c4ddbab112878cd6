/*
 * Shows the hour of the daily challenge and the switch for its notifications. Both values are read
 * from the daily challenge context and changed through it, so nothing is copied here. The only
 * local state is whether the time picker is open.
 */
import { useState } from "react";
import { StyleSheet, Switch, Text, View } from "react-native";
import { useDailyChallenge } from "@/features/gamification/daily/DailyChallengeContext";
import { twoDigits } from "@/lib/time";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { SettingsButton, settingsStyles } from "./SettingsButton";
import { TimePickerModal } from "./TimePickerModal";

/**
 * Serves as both the visible caption and the switch's spoken label, so the two cannot drift apart.
 */
const SWITCH_LABEL = "Notificaciones del reto";
/** A browser's switch has a colour of its own for the thumb while it is on. */
const THUMB = { thumbColor: colors.white, activeThumbColor: colors.white };

export function ReminderSettings() {
  const { notificationHour, notificationMinute, notificationsEnabled, setNotificationTime, toggleNotifications } =
    useDailyChallenge();
  const [picking, setPicking] = useState(false);

  // Hands the time to the context and closes the picker; cancelling closes it without storing
  // anything.
  function save(hour: number, minute: number) {
    setNotificationTime(hour, minute);
    setPicking(false);
  }

  // The time is padded, so 8 and 5 read "08:05". The switch is controlled: its callback ignores
  // the proposed value and asks the context to toggle, and what it shows is again the context's
  // value.
  return (
    <>
      <SettingsButton
        text={`Hora del reto diario (${twoDigits(notificationHour)}:${twoDigits(notificationMinute)})`}
        onPress={() => setPicking(true)}
      />
      <TimePickerModal
        visible={picking}
        currentHour={notificationHour}
        currentMinute={notificationMinute}
        onSave={save}
        onCancel={() => setPicking(false)}
      />
      <View style={[settingsStyles.shape, settingsStyles.row, styles.row]}>
        <Text style={[textStyles.strong, styles.label]}>{SWITCH_LABEL}</Text>
        <View>
          <Switch
            aria-label={SWITCH_LABEL}
            value={notificationsEnabled}
            onValueChange={() => toggleNotifications()}
            trackColor={{ false: colors.grey, true: colors.mint }}
            ios_backgroundColor={colors.grey}
            {...THUMB}
          />
        </View>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 12 },
  label: { flex: 1 },
});
