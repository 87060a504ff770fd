/**
 * Plays all outside services on one local address: `npx tsx local-backend/main.ts --app dist`, port by PORT (0 takes a
 * free one). `--cards 6000` fills up the card data for measuring speed. `--data .data` keeps what users make.
 */
import { pathToFileURL } from 'node:url';
import { parseArgs } from 'node:util';
import { start } from './server';

export { start };

const DEFAULT_PORT = 8340;

async function run() {
  const { values } = parseArgs({
    options: { app: { type: 'string' }, cards: { type: 'string' }, data: { type: 'string' } },
  });
  const backend = await start({
    port: Number(process.env.PORT ?? DEFAULT_PORT),
    appDir: values.app,
    dataDir: values.data,
    cards: Number(values.cards ?? 0),
  });
  console.log(`${values.app ? 'The app' : 'Local backend'}: ${backend.url}`);
  for (const signal of ['SIGINT', 'SIGTERM'] as const) process.once(signal, () => void backend.close());
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) {
  run().catch((error: NodeJS.ErrnoException) => {
    const taken = error.code === 'EADDRINUSE';
    console.error(taken ? `Port ${process.env.PORT ?? DEFAULT_PORT} is taken. PORT=… chooses another one.` : error);
    process.exitCode = 1;
  });
}
