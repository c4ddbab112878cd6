/*
 * Starts Chromium on a throwaway profile and drives it over one WebSocket, speaking the DevTools
 * protocol directly. Commands and replies share that socket: each command gets a number, and its
 * caller waits until a reply with the same number arrives. A page gets a browser context and a
 * session of its own, and closing the browser removes the profile.
 */
import { spawn } from "node:child_process";
import { once } from "node:events";
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import path from "node:path";
import { createInterface } from "node:readline";
import { chromium } from "@playwright/test";
import { findChromium } from "../../scripts/chromium";

type Reply = { id?: number; result: Record<string, unknown>; error?: { message: string } };

/**
 * A browser that only obeys the commands given to it. Playwright keeps the inspector on in every page, where the first
 * exception, even a caught one, has the whole bundle indexed by line: a cost that no user pays.
 */
export async function launchBareBrowser() {
  const profile = mkdtempSync(path.join(tmpdir(), "ozmi-bench-"));
  const flags = ["--headless", "--remote-debugging-port=0", "--disable-background-networking", "--no-first-run"];
  // Chromium refuses to start as root with its sandbox on. Windows has no getuid, hence the
  // optional call.
  if (process.getuid?.() === 0) flags.push("--no-sandbox");
  const child = spawn(findChromium() ?? chromium.executablePath(), [...flags, `--user-data-dir=${profile}`]);

  const address = await new Promise<string>((resolve) =>
    createInterface(child.stderr).on("line", (line) => {
      const found = /ws:\/\/\S+/.exec(line);
      if (found) resolve(found[0]);
    }),
  );
  const socket = new WebSocket(address);
  await once(socket, "open");

  const waiting = new Map<number | undefined, (reply: Reply) => void>();
  socket.addEventListener("message", ({ data }) => {
    const reply: Reply = JSON.parse(data);
    // Protocol events carry no id, so they find no entry here and are dropped.
    waiting.get(reply.id)?.(reply);
  });

  async function send(method: string, params = {}, sessionId?: unknown) {
    // Entries are never removed, so the size plus one is a fresh number: 1, 2, 3. Deleting
    // answered ones could give a number still in use to a second command.
    const id = waiting.size + 1;
    socket.send(JSON.stringify({ id, method, params, sessionId }));
    const { result, error } = await new Promise<Reply>((resolve) => waiting.set(id, resolve));
    if (error) throw new Error(`${method}: ${error.message}`);
    return result;
  }

  return {
    /** A page with nothing cached or stored. */
    async newPage() {
      const { browserContextId } = await send("Target.createBrowserContext");
      const { targetId } = await send("Target.createTarget", { url: "about:blank", browserContextId });
      const { sessionId } = await send("Target.attachToTarget", { targetId, flatten: true });
      return {
        send: (method: string, params = {}) => send(method, params, sessionId),
        close: () => send("Target.disposeBrowserContext", { browserContextId }),
      };
    },
    async close() {
      // Listens for the exit before asking for it. Nothing waits on number 0, and the profile is
      // deleted only once the process has gone.
      await Promise.all([once(child, "close"), socket.send(JSON.stringify({ id: 0, method: "Browser.close" }))]);
      rmSync(profile, { recursive: true, force: true });
    },
  };
}

export type BareBrowser = Awaited<ReturnType<typeof launchBareBrowser>>;
