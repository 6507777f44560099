export interface DownloadProgress {
  bytesWritten: number;
  /** 0 or less when the server sends no content length. */
  contentLength: number;
}

/** Files in the directory that the system may empty when it needs space. Paths are plain, without a scheme. */
export interface CacheFiles {
  /** The system's cache directory followed by the application identifier. */
  directory(): string;
  exists(path: string): Promise<boolean>;
  /** With any missing parents. */
  makeDirectory(path: string): Promise<void>;
  /** Resolves to the HTTP status; the body is written whatever the status is. */
  download(url: string, path: string, onProgress: (progress: DownloadProgress) => void): Promise<number>;
  move(from: string, to: string): Promise<void>;
  /** A file, or a directory with its contents. Removing what isn't there succeeds. */
  remove(path: string): Promise<void>;
}
