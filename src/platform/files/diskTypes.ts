export type DownloadOptions = {
  signal?: AbortSignal;
  /** On iOS it then goes on while the app is away, and without network it waits, for days if need be, and does not fail. */
  inBackground?: boolean;
};

/** What a phone's file system and its stand-in in the browser both do. Paths arrive here already checked. */
export type Disk = {
  documentDirectory: string;
  cacheDirectory: string;

  isFile(path: string): boolean;
  isDirectory(path: string): boolean;
  /** With every missing parent. */
  makeDirectory(path: string): void;
  list(path: string): { name: string; isDirectory: boolean }[];
  removeFile(path: string): void;
  removeDirectory(path: string): void;
  move(from: string, to: string): void;
  copy(from: string, to: string): Promise<void>;

  readText(path: string): Promise<string>;
  readBase64(path: string): Promise<string>;
  readBytes(path: string): Promise<Uint8Array<ArrayBuffer>>;
  readBytesSync(path: string): Uint8Array;
  write(path: string, content: string | Uint8Array): void;
  writeBase64(path: string, base64: string): void;
  /** Resolves once the changes made in this turn would survive a restart. */
  settled(): Promise<void>;

  /** False when the server answered with an error status. `total` is 0 or less while unknown. */
  download(
    url: string,
    path: string,
    onProgress: (written: number, total: number) => void,
    options: DownloadOptions,
  ): Promise<boolean>;

  displayUri(path: string): string;
  /** Turns an address that a picker gave into a path that the operations above can read. */
  adopt(uri: string, name: string): Promise<string>;
};
