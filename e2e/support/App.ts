import { expect, type Locator, type Page } from "@playwright/test";
import type { CloudControls } from "../../local-cloud/controls/client";
import { localSettings } from "../../src/backend/settings/localSettings";
import { openOver } from "./routerInPage";

type Detail = Record<string, unknown>;
type Announcement = { name: string; detail: Detail };

export type OpenOptions = {
  /** Starts signed in, as after an earlier sign-in on this device. */
  as?: { email: string };
  /** Starts with nothing stored: the tutorial and the once-only sheets show. */
  firstLaunch?: boolean;
  /** Further stored values. Null leaves out one that would be there. */
  stored?: Record<string, string | null>;
};

/** What a returning user has stored, which keeps once-only screens out of a journey's way. */
const returningUser = (): Record<string, string> => ({
  "secure:isFirst": "true",
  houseModalShown: "true",
  "@ozmi_daily_challenge_auto_shown": new Date().toISOString().slice(0, 10),
});

/** The app on one device. */
export class App {
  /** What was thrown and never caught, or caught only by an error boundary. */
  readonly errors: string[] = [];
  private readonly announcements: Announcement[] = [];
  private ended = false;

  private constructor(
    readonly page: Page,
    private readonly cloud: CloudControls,
    private readonly origin: string,
  ) {}

  static async on(page: Page, cloud: CloudControls, origin: string): Promise<App> {
    const app = new App(page, cloud, origin);
    page.on("pageerror", (error) => app.errors.push(error.stack || error.message));
    page.on("console", (message) => {
      if (message.text().startsWith("[boundary]")) app.errors.push(message.text());
    });
    await page.exposeFunction("recordAnnouncement", (announcement: Announcement) =>
      app.announcements.push(announcement),
    );
    await page.addInitScript(`addEventListener("ozmi", (event) => recordAnnouncement(event.detail))`);
    return app;
  }

  /** Starts the app at an address. Options replace what is stored; without them, the device keeps what it has. */
  async open(address = "/", options?: OpenOptions): Promise<void> {
    const isNewDevice = this.page.url() === "about:blank" && !this.ended;
    if (options || isNewDevice) await this.prepareStorage(options ?? {});
    await this.page.goto(this.origin + address);
    await this.started();
  }

  async tapNotification(data: { screen: string; screenParams?: Record<string, string> }): Promise<void> {
    await this.page.evaluate((detail) => dispatchEvent(new CustomEvent("ozmi-notification-tap", { detail })), data);
  }

  /** Opens an address over the running app, with the parameters that a link may not give too. */
  async openOver(address: string): Promise<void> {
    await this.page.evaluate(openOver, address);
  }

  /** Ends the app as a phone does, without notice. The next `open` finds what the device has kept. */
  async end(): Promise<void> {
    await this.page.goto("about:blank");
    this.ended = true;
  }

  async reload(): Promise<void> {
    await this.page.reload();
    await this.started();
  }

  /** Has something happen while another app is in front. */
  async whileAway(happen: () => Promise<unknown>): Promise<void> {
    const show = (state: string) =>
      this.page.evaluate((visibilityState) => {
        Object.defineProperty(document, "visibilityState", { value: visibilityState, configurable: true });
        document.dispatchEvent(new Event("visibilitychange"));
      }, state);
    await show("hidden");
    await happen();
    await show("visible");
  }

  async setOffline(offline: boolean): Promise<void> {
    await this.page.context().setOffline(offline);
  }

  /** What the platform layer has announced in place of a phone's doing: "haptic", "share", "notification"… */
  events(name: string): Detail[] {
    return this.announcements.filter((event) => event.name === name).map((event) => event.detail);
  }

  /** The parameters of each analytics event of that name. */
  analytics(name: string): unknown[] {
    return this.events("analytics").flatMap((event) => (event.name === name ? [event.params] : []));
  }

  stored(key: string): Promise<string | null> {
    return this.page.evaluate((name) => localStorage.getItem(name), key);
  }

  button(name: string | RegExp): Locator {
    return this.page.getByRole("button", { name, exact: true });
  }

  tab(name: string): Locator {
    return this.page.getByRole("tab", { name, exact: true });
  }

  field(label: string | RegExp): Locator {
    return this.page.getByLabel(label, { exact: true }).filter({ visible: true });
  }

  /** Screens lower in a stack stay in the page, so only what can be seen counts. */
  text(text: string | RegExp): Locator {
    return this.page.getByText(text, { exact: true }).filter({ visible: true });
  }

  toast(text: string | RegExp): Locator {
    return this.page.getByRole("alert").filter({ hasText: text });
  }

  dialog(title: string | RegExp): Locator {
    return this.page.getByRole("alertdialog", { name: title, exact: true });
  }

  /** Turns the wheel where the pointer is, and lets the page draw. */
  async wheel(pixels: number): Promise<void> {
    await this.page.mouse.wheel(0, pixels);
    await this.page.evaluate(() => new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done))));
  }

  /** Scrolls down to something that a virtualised list draws only once it is near. The list must lie under `y`. */
  async scrollTo(target: Locator, y = 420): Promise<void> {
    await this.page.mouse.move(195, y);
    await expect(async () => {
      if ((await target.count()) === 0) await this.wheel(350);
      await expect(target.first()).toBeAttached({ timeout: 50 });
    }).toPass({ intervals: [50], timeout: 60_000 });
    await target.first().scrollIntoViewIfNeeded();
  }

  async expectPath(path: string): Promise<void> {
    await expect(this.page).toHaveURL((url) => url.pathname === path);
  }

  /** Waits until the app has drawn and its loading overlay has gone. */
  private async started(): Promise<void> {
    await this.page.locator("#app").waitFor({ state: "attached", timeout: 60_000 });
    await this.page.getByLabel("Iniciando Ozmi").waitFor({ state: "detached" });
  }

  /** Replaces what the device has stored, without starting the app. */
  async prepareStorage({ as, firstLaunch, stored }: OpenOptions): Promise<void> {
    const values = { ...(!firstLaunch && returningUser()), ...(as && (await this.signInOf(as.email))), ...stored };
    // Any page of the app's origin will do, as long as it is not the app.
    await this.page.goto(`${this.origin}/cloud/control/mailbox`);
    await this.page.evaluate((entries) => {
      localStorage.clear();
      for (const [key, value] of entries) if (value !== null) localStorage.setItem(key, value);
    }, Object.entries(values));
  }

  /** A sign-in as the identity client stores it. */
  private async signInOf(email: string): Promise<Record<string, string>> {
    const { username, ...tokens } = await this.cloud.openSession(email);
    const prefix = `CognitoIdentityServiceProvider.${localSettings(this.origin).aws.userPoolClientId}`;
    const entries = Object.entries({ ...tokens, clockDrift: "0", signInDetails: JSON.stringify({ loginId: email }) });
    return {
      [`${prefix}.LastAuthUser`]: username,
      ...Object.fromEntries(entries.map(([name, value]) => [`${prefix}.${username}.${name}`, value])),
    };
  }
}
