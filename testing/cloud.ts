import { type ChildProcess, spawn } from "node:child_process";
import { once } from "node:events";
import path from "node:path";
import { createInterface } from "node:readline";
import { decodeJWT, signIn, signOut } from "aws-amplify/auth";
import { cognitoUserPoolsTokenProvider } from "aws-amplify/auth/cognito";
import { applyBackendConfig } from "@/backend/clientSetup/backendConfig";
import type { StoredUser } from "@/backend/generated/records";
import { localSettings } from "@/backend/settings/localSettings";
import { settings } from "@/backend/settings/settings";
import { cloudControls } from "../local-cloud/controls/client";
import { accounts, type SampleAccount, sampleAccount } from "../local-cloud/samples/accounts";
import { network } from "./device/fetch";

const START_TIMEOUT_MS = 60_000;

function spawnCloud(): ChildProcess {
  return spawn(process.execPath, ["--import", "tsx", "local-cloud/main.ts", "--memory", "--port", "0"], {
    cwd: path.join(__dirname, ".."),
    stdio: ["ignore", "pipe", "inherit"],
  });
}

function originOf(child: ChildProcess): Promise<string> {
  return new Promise((resolve, reject) => {
    child.once("exit", () => reject(new Error("The local cloud ended before it was ready.")));
    if (!child.stdout) return;
    createInterface(child.stdout).on("line", (line) => {
      const origin = /http:\/\/\S+/.exec(line)?.[0];
      if (origin) resolve(origin);
    });
  });
}

/**
 * Gives a test file a local cloud of its own, with the app's real clients pointed at it. Every test starts signed out
 * and with fresh samples. Call it once at the top of the file, and keep to real timers.
 *
 *     const cloud = setUpCloud();
 *     test("…", async () => {
 *       await cloud.signIn(cloud.accounts.complete);
 *       await cloud.fail("getUser");
 */
export function setUpCloud({ resetsBetweenTests = true } = {}) {
  const cloud = {
    // These get their address once the cloud is listening.
    ...cloudControls(""),
    accounts,

    async signIn(account: SampleAccount): Promise<SampleAccount> {
      await signIn({ username: account.email, password: account.password });
      return account;
    },
    signOut: () => signOut(),

    /** Leaves a sign-in of an earlier run on the device, whose tokens have to be renewed before any request. */
    async storeExpiredSignIn({ email }: SampleAccount): Promise<void> {
      const { username, idToken, accessToken, refreshToken } = await cloud.openSession(email, 1);
      await cognitoUserPoolsTokenProvider.authTokenStore.storeTokens({
        username,
        refreshToken,
        idToken: decodeJWT(idToken),
        accessToken: decodeJWT(accessToken),
        clockDrift: 0,
      });
    },

    /** A user who owns none of the samples. */
    async addUser(mailbox: string, fields: Partial<StoredUser> = {}): Promise<SampleAccount> {
      const account = sampleAccount(mailbox, "Ana", "Prado Gil", "1990-01-15");
      const { email, password, name, familyName: family_name, birthdate } = account;
      await cloud.addAccount({ email, password, attributes: { name, family_name, birthdate } });
      await cloud.putRecord("User", { mail: email, ...fields });
      return account;
    },
  };
  let child: ChildProcess | undefined;
  let used = false;

  beforeAll(async () => {
    network.connected = true;
    child = spawnCloud();
    const origin = await originOf(child);
    Object.assign(cloud, cloudControls(origin));
    Object.assign(settings, localSettings(origin));
    applyBackendConfig();
  }, START_TIMEOUT_MS);

  beforeEach(async () => {
    if (used && resetsBetweenTests) {
      await cloud.liftFaults();
      await signOut();
      await cloud.reset();
    }
    used = true;
  });

  afterAll(async () => {
    if (child?.kill()) await once(child, "close");
  });

  return cloud;
}
