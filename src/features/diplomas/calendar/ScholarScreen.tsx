/*
 * Shows the calendar without classes, so no day has events.
 */
import { ScrollPage } from "../ScrollPage";
import { OzmiCalendar } from "./OzmiCalendar";

export function ScholarScreen() {
  return (
    <ScrollPage>
      <OzmiCalendar />
    </ScrollPage>
  );
}
