/*
 * Either refills the data folder with samples and ends, or starts the cloud and prints the origin
 * that it reports. A failure on either path comes out as one message and exit code 1.
 */
import { parseArgs } from "node:util";
import { LOCAL_CLOUD_PORT } from "../src/backend/settings/localSettings";
import { errorMessage } from "../src/lib/errors";
import { resetDataDir } from "./lifecycle";
import { DATA_DIR, lanAddress } from "./machine";
import { startCloud } from "./server";

async function main() {
  const { values } = parseArgs({
    options: {
      port: { type: "string", default: String(LOCAL_CLOUD_PORT) },
      memory: { type: "boolean" },
      lan: { type: "boolean" },
      reset: { type: "boolean" },
    },
  });
  // Works on DATA_DIR whatever else is given; `port`, `memory` and `lan` count only for a start.
  if (values.reset) {
    await resetDataDir(DATA_DIR);
    console.log("The local cloud holds fresh samples.");
    return;
  }
  const { origin } = await startCloud({
    port: Number(values.port),
    host: values.lan ? lanAddress() : undefined,
    dataDir: values.memory ? undefined : DATA_DIR,
  });
  console.log(`Local cloud at ${origin}`);
}

main().catch((error) => {
  console.error(errorMessage(error));
  process.exit(1);
});
