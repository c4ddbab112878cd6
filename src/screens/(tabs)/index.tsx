export { MainFeedView as default } from "@/features/feed/home/MainFeedView";
