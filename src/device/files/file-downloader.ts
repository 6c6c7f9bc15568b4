/** Downloads files to the device. */
import { devicePlugins, type OnProgress } from "../bridge.ts";

const running = new Map<string, { abort(): void }>();

export const FileDownloader = {
  /** Settles when the file is stored at the path, or with the reason why it isn't. */
  downloadFile(url: string, targetPath: string, onProgress: OnProgress = () => {}) {
    const download = new Promise<void>((resolve, reject) => {
      running.set(url, devicePlugins().files.download(url, targetPath, resolve, reject, onProgress));
    });
    return download.finally(() => running.delete(url));
  },

  /** The download's promise then rejects. */
  abortFileDownload(url: string) {
    running.get(url)?.abort();
  },
};
