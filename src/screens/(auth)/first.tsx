export { FirstScreen as default } from "@/features/account/landing/FirstScreen";
