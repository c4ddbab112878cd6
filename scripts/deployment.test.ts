import assert from "node:assert/strict";
import { mkdtempSync, readFileSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import path from "node:path";
import { test } from "node:test";
import { loadDeployment } from "./deployment";

const EXAMPLE = path.join(__dirname, "..", "deployment.example.json");
const ABSENT = path.join(tmpdir(), "no-such-deployment.json");

test("the example file is a valid deployment", () => {
  assert.ok(loadDeployment({}, EXAMPLE));
});

test("without a file only a development build, or one that asks for it, falls back to the local cloud", () => {
  assert.equal(loadDeployment({}, ABSENT), null);
  assert.equal(loadDeployment({ NODE_ENV: "production", OZMI_BACKEND: "local" }, EXAMPLE), null);
  assert.throws(() => loadDeployment({ NODE_ENV: "production" }, ABSENT), /needs .*no-such-deployment/);
  assert.throws(() => loadDeployment({ EAS_BUILD_PROFILE: "production" }, ABSENT), /production build needs/);
});

test("a missing or malformed value is named", () => {
  const broken = JSON.parse(readFileSync(EXAMPLE, "utf8"));
  broken.aws.userPoolId = undefined;
  broken.hosts.ai += "/";
  const file = path.join(mkdtempSync(path.join(tmpdir(), "ozmi-")), "deployment.json");
  writeFileSync(file, JSON.stringify(broken));
  assert.throws(() => loadDeployment({}, file), /aws\.userPoolId[\s\S]*hosts\.ai/);
});
