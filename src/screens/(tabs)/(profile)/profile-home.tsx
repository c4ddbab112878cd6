/*
 * Places the profile inside `MyAccountScreen`, which receives it as its child.
 */
import { MyAccountScreen } from "@/features/account/tab/MyAccountScreen";
import { ProfileScreen } from "@/features/profile/ProfileScreen";

export default function ProfileHome() {
  return (
    <MyAccountScreen>
      <ProfileScreen />
    </MyAccountScreen>
  );
}
