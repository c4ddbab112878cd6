import { parseArgs } from "node:util";
import { runScript } from "../scripts/runScript";
import { LOCAL_CLOUD_PORT } from "../src/backend/settings/localSettings";
import { resetDataDir } from "./lifecycle";
import { DATA_DIR, lanAddress } from "./machine";
import { startCloud } from "./server";

runScript(async () => {
  const { values } = parseArgs({
    options: {
      port: { type: "string", default: String(LOCAL_CLOUD_PORT) },
      memory: { type: "boolean" },
      lan: { type: "boolean" },
      reset: { type: "boolean" },
    },
  });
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
});
