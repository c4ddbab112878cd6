export { ForgotPasswordScreen as default } from "@/features/account/password/ForgotPasswordScreen";
