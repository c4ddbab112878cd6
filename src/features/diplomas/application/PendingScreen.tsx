import { colors } from "@/ui/theme/colors";
import { applicationSteps, readStep } from "./applicationSteps";
import { Badge } from "./Badge";
import { Heading, Page, Paragraph } from "./Page";
import { StepList } from "./StepList";

export function PendingScreen({ step }: { step?: string }) {
  const current = readStep(step);
  const { title, description } = applicationSteps[current - 1] ?? applicationSteps[0];
  return (
    <Page background={colors.surface}>
      <Heading>{title}</Heading>
      <Paragraph>{description}</Paragraph>
      <Badge kind="waiting" />
      <StepList current={current} />
    </Page>
  );
}
