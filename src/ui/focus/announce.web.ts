/** Long enough for a screen reader to take a message up, even behind others. */
const STAYS = 5000;

/** Browsers have screen readers say what is added here. It moves into the dialog in front: outside it nothing is said. */
let region: HTMLElement | undefined;

function regionIn(place: Element): HTMLElement {
  if (!region) {
    region = document.createElement('div');
    region.setAttribute('role', 'log');
    region.ariaLive = 'polite';
    region.style.cssText = 'position:absolute;top:0;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)';
  }
  if (region.parentElement !== place) place.append(region);
  return region;
}

export function announce(text: string): void {
  const place = regionIn([...document.querySelectorAll('[aria-modal="true"]')].at(-1) ?? document.body);
  const line = document.createElement('p');
  line.textContent = text;
  // a region that has only just come must be known before it changes
  setTimeout(() => place.append(line));
  setTimeout(() => line.remove(), STAYS);
}
