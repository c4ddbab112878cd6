const { testEnvironment } = require("jest-expo/jest-preset");

/**
 * Ends the app's timers with its test file, as a phone does with the app's process. The real-time client's waits, for
 * one, outlast the last test, and Jest's worker could not exit until they had run.
 */
module.exports = class PhoneEnvironment extends require(testEnvironment) {
  timers = [];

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

  async teardown() {
    for (const timer of this.timers) clearTimeout(timer.deref());
    await super.teardown();
  }
};
