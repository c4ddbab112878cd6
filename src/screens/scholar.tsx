import { ScholarScreen } from "@/features/diplomas/calendar/ScholarScreen";

export default function Scholar() {
  return <ScholarScreen />;
}
