export { AppIconScreen as default } from "@/features/profile/appIcon/AppIconScreen";
