import { runScript } from "./runScript";
import { runStages } from "./stages";

// Quickest first, so that a small slip is reported within a minute.
runScript(() =>
  runStages([
    { run: "generate" },
    {
      run: "test:tools",
      beside: ["check:lint", "check:types", "check:hermes", "check:imports", "check:unused", "check:compiler"],
    },
    { run: "test:unit", beside: ["build:web"] },
    { run: "test:e2e", beside: ["build:phones"] },
  ]),
);
