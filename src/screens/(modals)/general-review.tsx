export { GeneralReviewModal as default } from "@/features/profile/feedback/GeneralReviewModal";
