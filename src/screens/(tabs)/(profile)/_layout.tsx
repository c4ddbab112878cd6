export { ProfileLayout as default } from "@/features/account/tab/ProfileLayout";
