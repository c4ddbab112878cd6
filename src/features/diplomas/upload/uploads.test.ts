/*
 * Runs storeUploads against the test cloud to check what it logs on a refusal and where it stops
 * when the user changes.
 */
import { setUpCloud } from "@testing/cloud";
import { eventually } from "@testing/eventually";
import { warnAs } from "@/lib/log";
import { documentDirectory, writeContent } from "@/platform/files/fileSystem";
import { storeUploads } from "./uploads";

const cloud = setUpCloud();

test("a refused document's name stays out of the log", async () => {
  await cloud.signIn(cloud.accounts.complete);
  await cloud.fail("s3.put", { status: 400 });
  const uri = `${documentDirectory}picked.pdf`;
  writeContent(uri, "%PDF");
  // Clearing the spy leaves only the warnings logged from here on.
  const logged = jest.spyOn(console, "warn").mockClear();

  const upload = { uri, name: "Cédula de Mariana.pdf", type: "application/pdf", isImage: false };
  await storeUploads([upload], jest.fn()).catch(warnAs("[test] not sent"));
  // Shows that the error did reach the log, without which the missing name below would prove
  // nothing.
  expect(JSON.stringify(logged.mock.calls)).toContain("Failed to upload");
  expect(JSON.stringify(logged.mock.calls)).not.toMatch(/Cédula|Mariana/);
});

test("no more documents are sent once their user has left", async () => {
  await cloud.signIn(cloud.accounts.complete);
  const uri = `${documentDirectory}picked.pdf`;
  writeContent(uri, "%PDF");
  const earlier = await cloud.objectKeys("public/uploads/");
  // Holding back the first answer keeps the loop between its two files while the user changes.
  const held = await cloud.holdAnswer("s3.put");
  const upload = { uri, name: "a.pdf", type: "application/pdf", isImage: false };
  const sending = expect(storeUploads([upload, upload], jest.fn())).rejects.toThrow("Another user");
  const sent = async () => (await cloud.objectKeys("public/uploads/")).length - earlier.length;
  // The first file is in storage by now, though its sender still waits for the answer.
  await eventually(async () => expect(await sent()).toBe(1));

  await cloud.signOut();
  await cloud.signIn(cloud.accounts.empty);
  // Only now can the loop reach the user check for the second file, which rejects.
  await held.lift();
  await sending;
  expect(await sent()).toBe(1);
});
