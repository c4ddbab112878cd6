export { MyAccountScreen as default } from "@/features/account/tab/MyAccountScreen";
