import { Redirect } from "@/navigation/Redirect";
import { HOME } from "@/navigation/routes";

export default function Index() {
  return <Redirect href={HOME} />;
}
