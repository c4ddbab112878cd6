import { describeFailure } from "./failures";

test.each([
  [new Error("La consulta ya no es válida."), /^El caso clínico ha expirado/, true],
  [new Error("Case token expired"), /^El caso clínico ha expirado/, true],
  [new Error("Unauthorized"), /^Tu sesión ha expirado/, false],
  [{ isAuthError: true }, /^Tu sesión ha expirado/, false],
  [new Error("Bad Request"), /^Otra vez$/, false],
])("the failure %p reads %p", (failure, sentence, endsCase) => {
  expect(describeFailure(failure, "Otra vez")).toEqual({ error: expect.stringMatching(sentence), endsCase });
});
