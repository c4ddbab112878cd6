/*
 * Shows an applicant how far the application has come, with the step taken from the route and not
 * from the stored status. Control passes through two wrappers first: `ProgramGate` and then
 * `AdmittedOnly`, which is told to admit anyone whose status is not empty.
 */
import { colors } from "@/ui/theme/colors";
import { AdmittedOnly } from "../program/AdmittedOnly";
import { useMaster } from "../program/MasterContext";
import { ProgramGate } from "../program/ProgramGate";
import { applicationSteps, readStep } from "./applicationSteps";
import { Badge } from "./Badge";
import { Heading, Page, Paragraph } from "./Page";
import { StepList } from "./StepList";

/** The route tells the step, and outlasts its applicant's sign-out: so it shows only to someone who has applied. */
export function PendingScreen({ itemId, step }: { itemId: string; step?: string }) {
  const { applicationStatus } = useMaster();
  return (
    <ProgramGate>
      {() => (
        <AdmittedOnly itemId={itemId} admitted={applicationStatus !== ""}>
          <Progress current={readStep(step)} />
        </AdmittedOnly>
      )}
    </ProgramGate>
  );
}

/**
 * `current` counts from 1 and the list from 0, so step 3 reads entry 2. `readStep` keeps the
 * number within the list; the fallback to the first step covers a number from elsewhere.
 */
function Progress({ current }: { current: number }) {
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
