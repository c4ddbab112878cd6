// The local cloud on PORT and Metro on the port after it. With "ios" or "android", a development build for a phone.
import { spawn } from "node:child_process";
import { createServer } from "node:net";
import { DATA_DIR, lanAddress } from "../local-cloud/machine";
import { accounts } from "../local-cloud/samples/accounts";
import { startCloud } from "../local-cloud/server";
import { LOCAL_CLOUD_PORT } from "../src/backend/settings/localSettings";
import { sleep } from "../src/lib/time";
import { spawnExpo } from "./expo";
import { npmRun } from "./npmRun";
import { runScript } from "./runScript";

const phone = process.argv[2];
/**
 * Text that is no number becomes NaN and an empty PORT becomes 0; the script refuses both before
 * it uses the port.
 */
const port = Number(process.env.PORT ?? LOCAL_CLOUD_PORT);
const metroPort = port + 1;
const metro = `http://localhost:${metroPort}`;

function requireFreePort(wanted: number): Promise<void> {
  // Listening is the test. The promise resolves only once the probe has closed, so that the port
  // is free again for its real user.
  return new Promise((resolve, reject) => {
    const probe = createServer();
    probe.once("error", () =>
      reject(new Error(`Port ${wanted} is busy. Stop what uses it, or move Ozmi with PORT=${port + 10} npm start.`)),
    );
    probe.listen(wanted, () => probe.close(() => resolve()));
  });
}

async function metroIsUp(): Promise<void> {
  // A refused connection makes fetch reject; it is turned into null, which counts as not up yet.
  while (!(await fetch(`${metro}/status`).catch(() => null))?.ok) await sleep(250);
}

function openBrowser(address: string): void {
  if (process.env.BROWSER === "none" || !process.stdout.isTTY) return;
  const opener = process.platform === "darwin" ? "open" : process.platform === "win32" ? "explorer" : "xdg-open";
  // Detached and unreferenced, the opener does not hold this process back. Without the error
  // listener, a machine that lacks the command would crash the script.
  spawn(opener, [address], { stdio: "ignore", detached: true })
    .on("error", () => console.log("No browser could be opened; open the address yourself."))
    .unref();
}

runScript(async () => {
  // Metro takes the next port, so the highest PORT that passes is 65534.
  if (!Number.isInteger(port) || port < 1 || metroPort > 65535) throw new Error("PORT must be a port number.");
  await requireFreePort(port);
  await requireFreePort(metroPort);
  // Metro bundles the generated files, so they have to be written before it starts.
  npmRun("generate");

  // On a phone, localhost is the phone itself, so the cloud is given this machine's address on the
  // network.
  const cloud = await startCloud({
    port,
    host: phone ? lanAddress() : undefined,
    dataDir: DATA_DIR,
    devServer: metro,
  });
  // Only the browser variant pipes stdout, to filter it below. For a phone it is inherited, and
  // expo.stdout is null.
  const expo = phone
    ? spawnExpo([`run:${phone}`, "--port", String(metroPort), ...process.argv.slice(3)])
    : spawnExpo(["start", "--localhost", "--port", String(metroPort)], { stdio: ["ignore", "pipe", "inherit"] });
  // Metro's own address would only mislead: the app finds the cloud by being served from it.
  expo.stdout?.on("data", (text) => String(text).includes(metro) || process.stdout.write(text));

  // A listener replaces Node's own exit at a signal. The signal goes to Expo instead, and Expo's
  // exit then closes the cloud before this process ends. An exit by signal has a null code, which
  // becomes 0.
  for (const signal of ["SIGINT", "SIGTERM"] as const) process.on(signal, () => expo.kill(signal));
  expo.on("exit", async (code) => {
    await cloud.close();
    process.exit(code ?? 0);
  });

  await metroIsUp();
  const address = `http://localhost:${port}`;
  console.log(`\n  Ozmi is running${phone ? "" : ` at ${address}`}`);
  console.log(`  Sign in as ${accounts.complete.email} with the password ${accounts.complete.password}`);
  console.log("  Ctrl-C stops it.\n");
  if (!phone) openBrowser(address);
});
