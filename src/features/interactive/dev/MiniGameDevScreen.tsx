import { NoticePage } from "../NoticePage";
import { FixtureGallery } from "./FixtureGallery";

export function MiniGameDevScreen() {
  if (__DEV__) return <FixtureGallery />;
  return <NoticePage title="MiniGame Dev" text="Esta vista solo esta disponible en desarrollo." />;
}
