import { MyContentScreen } from "@/features/profile/library/myContent/MyContentScreen";

export default function MyContent() {
  return <MyContentScreen />;
}
