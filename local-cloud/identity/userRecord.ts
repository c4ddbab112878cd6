import type { RecordStore } from "../graphql/store";
import type { Account } from "./accounts";

/** What the backend does when a sign-up is confirmed. The app never creates its own `User`. */
export function createUserRecord(records: RecordStore, { email, sub, attributes }: Account): void {
  if (records.get("User", email)) return;
  const stats = records.put("UserStats", { userID: email, type: "UserStats", finishedTotalContent: 0 });
  records.put("User", {
    mail: email,
    cognito_id: sub,
    first_name: attributes.name,
    last_name: attributes.family_name,
    type: "User",
    userStatsID: stats.id,
  });
}
