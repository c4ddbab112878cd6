import { setUpCloud } from "@testing/cloud";
import { warnAs } from "@/lib/log";
import { documentDirectory, writeContent } from "@/platform/files/fileSystem";
import { storeUploads } from "./uploads";

const cloud = setUpCloud();

test("a refused document's name stays out of the log", async () => {
  await cloud.signIn(cloud.accounts.complete);
  await cloud.fail("s3.put", { status: 400 });
  const uri = `${documentDirectory}picked.pdf`;
  writeContent(uri, "%PDF");
  const logged = jest.spyOn(console, "warn").mockClear();

  const upload = { uri, name: "Cédula de Mariana.pdf", type: "application/pdf", isImage: false };
  await storeUploads([upload], jest.fn()).catch(warnAs("[test] not sent"));
  expect(JSON.stringify(logged.mock.calls)).toContain("Failed to upload");
  expect(JSON.stringify(logged.mock.calls)).not.toMatch(/Cédula|Mariana/);
});
