import { act, render, screen } from "@testing-library/react-native";
import type { ComponentProps } from "react";
import { DiplomadoLiveSessionComponent } from "./DiplomadoLiveSessionComponent";

jest.mock("expo-router", () => ({ useIsFocused: () => true }));
jest.useFakeTimers();

test("a session that starts while its page is open can be joined, and no more once it has ended", () => {
  const after = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString();
  const props = {
    classData: { startDate: after(2), endDate: after(60) },
    productData: { liveSession: { url: "https://aula.example", platform: "Aula" } },
  } as ComponentProps<typeof DiplomadoLiveSessionComponent>;
  render(<DiplomadoLiveSessionComponent {...props} />);
  screen.getByText("Próximamente");
  act(() => jest.advanceTimersByTime(3 * 60_000));
  screen.getByText("Unirse a la reunión en Aula");
  act(() => jest.advanceTimersByTime(60 * 60_000));
  screen.getByText(/^La sesión ha concluido/);
});
