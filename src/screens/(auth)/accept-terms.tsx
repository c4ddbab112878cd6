export { AcceptedTermsScreen as default } from "@/shell/terms/AcceptedTermsScreen";
