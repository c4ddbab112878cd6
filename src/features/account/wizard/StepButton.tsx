/*
 * Draws the wizard's black button, with the caller's props spread over the fixed look.
 */
import { OzmiButton } from "@/ui/OzmiButton";

type Props = { text: string; loading: boolean; onPress: () => void };

export function StepButton(props: Props) {
  return <OzmiButton color="black" letterColor="white" border marginTop={24} {...props} />;
}
