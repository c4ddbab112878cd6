export { QxFeedScreen as default } from "@/features/feed/surgeries/QxFeedScreen";
