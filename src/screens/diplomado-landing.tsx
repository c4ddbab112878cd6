export { DiplomadoIndexScreen as default } from "@/features/diplomas/list/DiplomadoIndexScreen";
