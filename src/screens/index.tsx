export { IndexScreen as default } from "@/navigation/IndexScreen";
