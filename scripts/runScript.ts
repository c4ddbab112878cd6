/** Runs a script's work, and ends the process with the failure's message if it fails. */
export function runScript(work: () => Promise<unknown>): void {
  work().catch((error) => {
    console.error(error instanceof Error ? error.message : error);
    process.exit(1);
  });
}
