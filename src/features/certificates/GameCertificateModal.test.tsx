/*
 * Checks that the certificate sheet hands its file over once per double press, by sharing or else
 * by printing, and that it reports a file it cannot show. The native share and print modules are
 * mocked, so the tests count calls to them.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { printAsync } from "expo-print";
import { isAvailableAsync, shareAsync } from "expo-sharing";
import { cacheDirectory, writeContent } from "@/platform/files/fileSystem";
import { GameCertificateModal } from "./GameCertificateModal";

jest.mock("@/navigation/useNavigate", () => require("@testing/navigate"));
jest.mock("expo-print", () => ({ printAsync: jest.fn() }));
jest.mock("expo-sharing", () => ({ isAvailableAsync: jest.fn(), shareAsync: jest.fn() }));

const uri = `${cacheDirectory}Certificado_c1.pdf`;

test.each([
  ["shares", true, shareAsync],
  ["prints where it cannot share", false, printAsync],
])("a double press %s once", async (_case, canShare, used) => {
  jest.mocked(isAvailableAsync).mockResolvedValue(canShare);
  writeContent(uri, "%PDF-1.7");
  render(<GameCertificateModal uri={uri} />);

  const button = await screen.findByRole("button", { name: "Descargar certificado" });
  // Nothing is awaited between the presses, so the second arrives while the first run is still
  // pending.
  fireEvent.press(button);
  fireEvent.press(button);
  // The label reads "Preparando…" during a run, so its return marks the end.
  await screen.findByText("Descargar certificado");
  expect(used).toHaveBeenCalledTimes(1);
});

// No address, a missing file, and a file that exists but holds XML.
test.each([[undefined], [`${cacheDirectory}absent.pdf`], [uri]])("%s is no certificate", async (address) => {
  writeContent(uri, "<Error/>");
  render(<GameCertificateModal uri={address} />);

  await screen.findByText("No se pudo mostrar el certificado");
  expect(screen.getByRole("button", { name: "Descargar" })).toBeDisabled();
});
