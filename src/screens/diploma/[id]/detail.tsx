export { DiplomadoDetailScreen as default } from "@/features/diplomas/DiplomadoDetailScreen";
