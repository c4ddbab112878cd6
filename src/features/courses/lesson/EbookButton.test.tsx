import { fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { openInAppBrowser } from "@/platform/links";
import { EbookButton } from "./EbookButton";

const mockSign = jest.fn(async (): Promise<string | null> => "https://s3/guia.pdf");
jest.mock("@/backend/storage/objects", () => ({ getStaticUrlPdf: () => mockSign() }));
jest.mock("@/platform/links", () => ({ openInAppBrowser: jest.fn(async (address) => Boolean(address)) }));

test("an e-book whose address could not be signed without network opens once it can be", async () => {
  mockSign.mockResolvedValueOnce(null);
  render(<EbookButton storageKey="guia.pdf" />);
  fireEvent.press(await screen.findByRole("button", { busy: false }));
  await waitFor(() => expect(openInAppBrowser).toHaveBeenCalledWith(null));
  fireEvent.press(await screen.findByRole("button", { busy: false }));
  await waitFor(() => expect(openInAppBrowser).toHaveBeenLastCalledWith("https://s3/guia.pdf"));
});
