import { HousePickerScreen } from "@/features/gamification/survey/HousePickerScreen";

export default function HousePicker() {
  return <HousePickerScreen />;
}
