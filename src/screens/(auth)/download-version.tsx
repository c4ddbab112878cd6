export { DownloadVersionScreen as default } from "@/features/account/update/DownloadVersionScreen";
