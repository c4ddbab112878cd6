export { WizardScreen as default } from "@/features/account/wizard/WizardScreen";
