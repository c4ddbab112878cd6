export { ConfirmSignUpScreen as default } from "@/features/account/signUp/ConfirmSignUpScreen";
