export { ProfileEditModal as default } from "@/features/profile/editor/ProfileEditModal";
