/*
 * Sets up a running cloud for a test file through the test runner's hooks. Calling `testCloud`
 * registers the hooks and returns at once; the server starts later, before the first test.
 */
import { after, before, beforeEach } from "node:test";
import { signIn, signOut } from "aws-amplify/auth";
import { configureAmplify } from "../../src/backend/clientSetup/configureAmplify";
import { localSettings } from "../../src/backend/settings/localSettings";
import { cloudControls } from "../controls/client";
import { type RunningCloud, startCloud } from "../server";

export const DOCTOR = { email: "doctora@test.example", password: "una clave larga" };

/** A cloud for the tests of one file, with the real clients pointed at it. Each test starts reset and signed out. */
export function testCloud() {
  let running: RunningCloud;
  // Getters, because `running` is unset until the `before` hook has run. Reading them while the
  // test file loads would throw.
  const cloud = {
    get origin() {
      return running.origin;
    },
    get settings() {
      return localSettings(running.origin);
    },
    get controls() {
      return cloudControls(running.origin);
    },
    signIn: () => signIn({ username: DOCTOR.email, password: DOCTOR.password }),
  };

  before(async () => {
    // Port 0 lets the system pick a free port, so the origin is known only after the start.
    running = await startCloud({ port: 0, quiet: true });
    configureAmplify(cloud.settings);
  });
  beforeEach(async () => {
    await signOut();
    await cloud.controls.reset();
    await cloud.controls.addAccount({ ...DOCTOR, attributes: { name: "Inés", family_name: "Peña" } });
  });
  after(() => running.close());
  return cloud;
}
