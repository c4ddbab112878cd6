export { ChangePasswordScreenIn as default } from "@/features/account/password/ChangePasswordScreenIn";
