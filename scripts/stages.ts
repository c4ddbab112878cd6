import { type ChildProcess, type StdioOptions, spawn } from "node:child_process";
import { once } from "node:events";
import { constants, setPriority } from "node:os";
import { ROOT } from "./expo";

type Stage = {
  /** The npm script that has the terminal and the processor. */
  run: string;
  /** Scripts without time limits. They get only the processor time that is left, so they starve no test. */
  beside?: string[];
};

function start(script: string, stdio: StdioOptions): ChildProcess {
  const npm = process.env.npm_execpath;
  if (!npm) throw new Error("Start this through npm.");
  return spawn(process.execPath, [npm, "run", "--silent", script], { cwd: ROOT, stdio });
}

function startAtLowestPriority(script: string): ChildProcess {
  const child = start(script, ["ignore", "pipe", "pipe"]);
  // Whatever npm goes on to start inherits it.
  if (child.pid) setPriority(child.pid, constants.priority.PRIORITY_LOW);
  return child;
}

async function outcome(script: string, child: ChildProcess) {
  const started = Date.now();
  const output: Buffer[] = [];
  for (const stream of [child.stdout, child.stderr]) stream?.on("data", (chunk) => output.push(chunk));
  const [code] = await once(child, "close");
  const verdict = `${code === 0 ? "✔" : "✘"} ${script} (${Math.round((Date.now() - started) / 1000)} s)`;
  return { script, failed: code !== 0, report: Buffer.concat(output) + verdict };
}

/** Runs the stages in turn until one fails. What ran beside a script is reported after it, each in one piece. */
export async function runStages(stages: Stage[]): Promise<void> {
  for (const { run, beside = [] } of stages) {
    console.log(`\n▶ ${[run, ...beside].join(", ")}`);
    const running = [
      outcome(run, start(run, "inherit")),
      ...beside.map((script) => outcome(script, startAtLowestPriority(script))),
    ];
    const failures: string[] = [];
    for await (const { script, failed, report } of running) {
      console.log(report);
      if (failed) failures.push(`npm run ${script}`);
    }
    if (failures.length > 0) throw new Error(`\nFailed: ${failures.join(", ")}`);
  }
}
