const { testEnvironment } = require("jest-expo/jest-preset");

/** `warn` of lib/log.ts gives a sentence and a detail object. */
const isFromTheApp = (args) =>
  args.length === 2 && typeof args[0] === "string" && args[1]?.constructor?.name === "Object";

/**
 * Ends the app's timers with its test file, as a phone does with the app's process. The real-time client's waits, for
 * one, outlast the last test, and Jest's worker could not exit until they had run.
 */
module.exports = class PhoneEnvironment extends require(testEnvironment) {
  timers = [];
  warnings = [];

  async setup() {
    await super.setup();
    for (const name of ["setTimeout", "setInterval"]) {
      const start = this.global[name];
      this.global[name] = (...args) => {
        const timer = start(...args);
        this.timers.push(new WeakRef(timer));
        return timer;
      };
    }
  }

  /**
   * Tests provoke failures by the hundred, so the app's warnings are printed only with a test that fails. This lies
   * beneath any spy on `console.warn`, which hears them all. The warnings of React and the libraries go through.
   */
  handleTestEvent({ name, test }) {
    const { console } = this.global;
    if (name === "setup") {
      const print = console.warn.bind(console);
      console.warn = (...args) => (isFromTheApp(args) ? void this.warnings.push(args) : print(...args));
    }
    if (name === "test_done") {
      const lines = this.warnings.splice(0).map(([sentence, detail]) => `${sentence} ${JSON.stringify(detail)}`);
      if (test.errors.length > 0 && lines.length > 0) console.warn(`During "${test.name}":\n${lines.join("\n")}`);
    }
  }

  async teardown() {
    for (const timer of this.timers) clearTimeout(timer.deref());
    await super.teardown();
  }
};
