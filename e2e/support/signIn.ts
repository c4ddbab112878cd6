import type { App } from "./App";

/** Sends the profile tab's form, which must be showing. Where the app goes next is for the journey to await. */
export async function signInThroughForm(app: App, account: { email: string; password: string }): Promise<void> {
  await app.field("Correo electrónico").fill(account.email);
  await app.button("Continuar").click();
  await app.field("Contraseña").fill(account.password);
  await app.button("Iniciar Sesión").click();
}
