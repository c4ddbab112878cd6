import { NoticePage } from "../NoticePage";

export function MiniGameDevScreen() {
  return <NoticePage title="MiniGame Dev" text="Esta vista solo esta disponible en desarrollo." />;
}
