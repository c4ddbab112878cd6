import { DiplomadoDetailScreen } from "@/features/diplomas/DiplomadoDetailScreen";

export default function DiplomaDetail() {
  return <DiplomadoDetailScreen />;
}
