import { settings } from "../settings/settings";

export interface Feedback {
  message: string;
  type: string;
  /** Empty for a guest. */
  userEmail: string;
  appVersion: string;
  device: string;
}

/** Tells whether the web service took it. */
export async function sendFeedback(feedback: Feedback): Promise<boolean> {
  try {
    const response = await fetch(`${settings.hosts.webService}/feedback`, {
      method: "POST",
      headers: { "Content-Type": "application/json" },
      body: JSON.stringify(feedback),
    });
    return response.ok;
  } catch {
    return false;
  }
}
