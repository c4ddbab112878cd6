import { act, render, screen } from "@testing-library/react-native";
import type { ReactElement } from "react";
import { Modal as SystemModal, Text } from "react-native";
import { Modal } from "./Modal";
import { SheetFrame } from "./sheets/SheetFrame";

jest.unmock("./Modal");
jest.useFakeTimers();

const onScreen = () => screen.UNSAFE_queryAllByType(SystemModal).filter(({ props }) => props.visible);

/** Long enough for whatever comes or goes, and the system tells of what has come. */
function finishAnimations() {
  act(() => jest.advanceTimersByTime(700));
  act(() => {
    for (const { props } of onScreen()) props.onShow();
  });
}
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
const shown = () => screen.queryAllByText(/./).map(({ children }) => children[0]);

const modal = (name: string, inner?: ReactElement) => (
  <Modal key={name}>
    <Text>{name}</Text>
    {inner}
  </Modal>
);

const frame = (presentation: "modal" | undefined, inner: ReactElement) => (
  <SheetFrame key={String(presentation)} options={{ presentation }} isFirst={false} onDismiss={() => {}}>
    {inner}
  </SheetFrame>
);

const show = (...views: ReactElement[]) => screen.rerender(<Text>{views}</Text>);

beforeEach(() => {
  act(() => jest.runAllTimers());
  render(<Text />);
});

test("a modal gives way to a sheet, and returns only when the sheet has finished leaving", () => {
  show(modal("anuncio"));
  expect(shown()).toContain("anuncio");
  show(modal("anuncio"), frame("modal", modal("opciones")));
  expect(shown()).toContain("opciones");
  expect(shown()).not.toContain("anuncio");

  show(modal("anuncio"));
  expect(shown()).not.toContain("anuncio");
  finishAnimations();
  expect(shown()).toContain("anuncio");
});

test("a modal waits for another one, but not for the modal or the screen over a sheet that it is drawn in", () => {
  show(modal("salir", modal("zoom")), modal("insignia"));
  expect(shown()).toEqual(expect.arrayContaining(["salir", "zoom"]));
  show(modal("insignia"));
  expect(shown()).not.toContain("insignia");
  finishAnimations();
  expect(shown()).toContain("insignia");

  const sheet = frame("modal", <Text />);
  show(sheet);
  show(sheet, frame(undefined, modal("fecha")));
  expect(shown()).toContain("fecha");
});

test("a modal that the system refuses lets a waiting one go first, and asks again", () => {
  show(modal("medalla"), modal("fecha"));
  pass(3000 + 600);
  expect(shown()).toEqual(["fecha"]);
  finishAnimations();
  pass(10_000);
  expect(shown()).toEqual(["fecha"]);
  show(modal("medalla"));
  finishAnimations();
  pass(10_000);
  expect(shown()).toEqual(["medalla"]);
  expect(onScreen()[0]?.props.supportedOrientations).toEqual(["portrait", "landscape"]);
});

test("a modal that has begun to appear is not taken for refused, however long its animation lasts", () => {
  show(modal("medalla"), modal("fecha"));
  act(() => onScreen()[0]?.props.onOrientationChange());
  pass(3000 + 600);
  expect(shown()).toEqual(["medalla"]);
});
