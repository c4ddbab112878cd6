/*
 * Hands the route's event data and programme id to the calendar modal as they come, with no
 * fallback for a missing one.
 */
import { CalendarEventModal } from "@/features/diplomas/calendar/CalendarEventModal";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function CalendarEventRoute() {
  const { eventData, programId } = useRouteParams<"/(modals)/calendar-event">();
  return <CalendarEventModal eventData={eventData} programId={programId} />;
}
