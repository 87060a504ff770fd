export async function openLink(url: string): Promise<void> {
  if (url.startsWith('mailto:'))
    location.href = url; // starts the mail app and leaves the page as it is
  else window.open(url, '_blank', 'noopener');
}
