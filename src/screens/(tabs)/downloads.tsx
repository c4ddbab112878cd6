export { DownloadScreen as default } from "@/features/content/saved/DownloadScreen";
