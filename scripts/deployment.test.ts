/*
 * Runs loadDeployment with made-up environments and files, so neither the real environment nor a
 * real deployment.json has a say. The example file serves twice: as it stands, to be refused, and
 * with its addresses replaced, as a valid deployment.
 */
import assert from "node:assert/strict";
import { mkdtempSync, readFileSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import path from "node:path";
import { test } from "node:test";
import { loadDeployment } from "./deployment";

const EXAMPLE = path.join(__dirname, "..", "deployment.example.json");
const ABSENT = path.join(tmpdir(), "no-such-deployment.json");
const FILLED_IN = readFileSync(EXAMPLE, "utf8").replaceAll("example.com", "ozmi.test");

function fileWith(text: string): string {
  const file = path.join(mkdtempSync(path.join(tmpdir(), "ozmi-")), "deployment.json");
  writeFileSync(file, text);
  return file;
}

test("the example file is a deployment only once it is filled in", () => {
  // Faults stand on lines of their own, and a dot does not match a line break, so [\s\S]* bridges
  // them.
  assert.throws(() => loadDeployment({}, EXAMPLE), /aws\.graphqlEndpoint: is still the example's[\s\S]*supportEmail/);
  assert.ok(loadDeployment({}, fileWith(FILLED_IN)));
});

test("a build for the stores refuses the local cloud", () => {
  const env = { EAS_BUILD_PROFILE: "production", OZMI_BACKEND: "local" };
  assert.throws(() => loadDeployment(env, fileWith(FILLED_IN)), /Unset OZMI_BACKEND/);
});

test("without a file only a development build, or one that asks for it, falls back to the local cloud", () => {
  assert.equal(loadDeployment({}, ABSENT), null);
  // OZMI_BACKEND is looked at before the file is, so the example, which would be refused, is not
  // even read.
  assert.equal(loadDeployment({ NODE_ENV: "production", OZMI_BACKEND: "local" }, EXAMPLE), null);
  assert.throws(() => loadDeployment({ NODE_ENV: "production" }, ABSENT), /needs .*no-such-deployment/);
  assert.throws(() => loadDeployment({ EAS_BUILD_PROFILE: "production" }, ABSENT), /production build needs/);
});

test("a missing or malformed value is named", () => {
  const broken = JSON.parse(FILLED_IN);
  // JSON.stringify drops a key whose value is undefined, so the file lacks userPoolId altogether.
  // The added slash below makes the second fault, and both must be in one message.
  broken.aws.userPoolId = undefined;
  broken.hosts.ai += "/";
  assert.throws(() => loadDeployment({}, fileWith(JSON.stringify(broken))), /aws\.userPoolId[\s\S]*hosts\.ai/);
});
