import { runInThisContext } from "node:vm";
import { Platform } from "react-native";

// The native half of Expo's `fetch`, with its faults: see `NativeResponse`. Its JavaScript half is the real one.

type Events = {
  didReceiveResponseData(piece: Uint8Array): void;
  didComplete(): void;
  didFailWithError(message: string): void;
};
type RequestOptions = { method: string; headers: [string, string][] };

// Node's own are outside the test's sandbox.
const nodeFetch: typeof fetch = runInThisContext("fetch");
const NodeAbortController: typeof AbortController = runInThisContext("AbortController");

export const network = {
  /** A test without a local cloud has no network. */
  connected: false,
  /** As when the app's thread is busy: it hears of an answer only once the transfer has ended, well or badly. */
  reportsLate: false,
};

/** Only a body that is being streamed reports a lost connection. Otherwise iOS never answers, and Android ends it. */
class NativeResponse extends globalThis.expo.SharedObject<Events> {
  head = new Response();
  private pieces: Uint8Array[] = [];
  private state: "buffering" | "streaming" | "complete" | "failed" = "buffering";
  private onComplete = () => {};

  get _rawHeaders() {
    return [...this.head.headers];
  }
  get status() {
    return this.head.status;
  }
  get statusText() {
    return this.head.statusText;
  }
  get url() {
    return this.head.url;
  }

  async receive(answer: Response): Promise<void> {
    this.head = answer;
    try {
      for await (const piece of answer.body ?? []) {
        if (this.state === "streaming") this.emit("didReceiveResponseData", new Uint8Array(piece));
        else this.pieces.push(piece);
      }
      if (this.state === "streaming") this.emit("didComplete");
    } catch {
      if (this.state === "streaming") this.emit("didFailWithError", "The network connection was lost.");
      this.state = "failed";
      if (Platform.OS === "ios") return;
    }
    this.state = "complete";
    this.onComplete();
  }

  async startStreaming(): Promise<Uint8Array | null> {
    if (this.state === "complete") return this.buffered();
    if (this.state === "buffering") {
      this.state = "streaming";
      this.emit("didReceiveResponseData", this.buffered());
    }
    return null;
  }

  cancelStreaming(): void {}

  async arrayBuffer(): Promise<ArrayBuffer> {
    return (await this.whole()).buffer;
  }

  async text(): Promise<string> {
    return Buffer.from(await this.whole()).toString();
  }

  private buffered = () => new Uint8Array(Buffer.concat(this.pieces));

  private async whole() {
    if (this.state !== "complete") await new Promise<void>((resolve) => (this.onComplete = resolve));
    return this.buffered();
  }
}

class NativeRequest {
  private connection = new NodeAbortController();

  constructor(private response: NativeResponse) {}

  async start(url: string, { method, headers }: RequestOptions, body: Uint8Array<ArrayBuffer> | null): Promise<void> {
    if (!network.connected) throw new Error("The Internet connection appears to be offline.");
    const answer = await nodeFetch(url, { method, headers, body, signal: this.connection.signal });
    const transfer = this.response.receive(answer);
    if (network.reportsLate) await transfer;
  }

  cancel(): void {
    this.connection.abort();
  }
}

export const ExpoFetchModule = { NativeRequest, NativeResponse };
