import type { SharedFile } from './shareFile';

/** A browser saves the file among its downloads. */
export async function shareFile({ name, text, mimeType }: SharedFile): Promise<void> {
  const url = URL.createObjectURL(new Blob([text], { type: mimeType }));
  Object.assign(document.createElement('a'), { href: url, download: name }).click();
  // the download has begun by then; without this the text stays in memory
  setTimeout(() => URL.revokeObjectURL(url), 60_000);
}
