export { FeatureRequestModal as default } from "@/features/profile/feedback/FeatureRequestModal";
