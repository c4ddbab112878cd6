import { MiniGameDevScreen } from "@/features/interactive/dev/MiniGameDevScreen";

export default function MiniGameDev() {
  return <MiniGameDevScreen />;
}
