import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const root = join(import.meta.dirname, '..');
const LINE = `\n\n${'-'.repeat(80)}\n\n`;

/** The licence's text as the package has it, or else what its manifest says. */
function licenceOf(folder) {
  const file = readdirSync(folder).find((name) => /^(licen[sc]e|copying)(\.|$)/i.test(name));
  if (file) return readFileSync(join(folder, file), 'utf8').trim();
  const { license, author } = JSON.parse(readFileSync(join(folder, 'package.json'), 'utf8'));
  return [license, author?.name ?? author].filter(Boolean).join(', ');
}

/** Puts beside an exported app whose work is in it: fonts, icons, and the packages of the files that were bundled. */
export function writeLicences(folder, bundledFiles) {
  const packages = new Set(
    bundledFiles.flatMap((file) => file.match(/.*[\\/]node_modules[\\/](@[^\\/]+[\\/])?[^\\/]+/)?.[0] ?? []),
  );
  const named = new Map();
  for (const path of [...packages].sort()) {
    if (!existsSync(join(path, 'package.json'))) continue;
    const { name, version } = JSON.parse(readFileSync(join(path, 'package.json'), 'utf8'));
    const licence = licenceOf(path);
    named.set(licence, [...(named.get(licence) ?? []), `${name} ${version}`]);
  }
  const texts = [...named].map(([licence, names]) => `${[...new Set(names)].join('\n')}\n\n${licence}`);
  const notices = readFileSync(join(root, 'NOTICES.md'), 'utf8').trim();
  writeFileSync(join(folder, 'licences.txt'), `${[notices, ...texts].join(LINE)}\n`);
}
