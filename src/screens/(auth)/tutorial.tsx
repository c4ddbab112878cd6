export { TutorialScreen as default } from "@/features/account/tutorial/TutorialScreen";
