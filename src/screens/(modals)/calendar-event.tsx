import { CalendarEventModal } from "@/features/diplomas/calendar/CalendarEventModal";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function CalendarEventRoute() {
  const { eventData, programId } = useRouteParams();
  return <CalendarEventModal eventData={eventData} programId={programId} />;
}
