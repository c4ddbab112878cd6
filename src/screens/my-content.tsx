import { MyContentScreen } from "@/features/profile/myContent/MyContentScreen";

export default function MyContent() {
  return <MyContentScreen />;
}
