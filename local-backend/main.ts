import { pathToFileURL } from 'node:url';
import { parseArgs } from 'node:util';
import { start } from './server';

export { start };

const DEFAULT_PORT = 8340;

async function run() {
  const { values } = parseArgs({ options: { app: { type: 'string' } } });
  const backend = await start({ port: Number(process.env.PORT ?? DEFAULT_PORT), appDir: values.app });
  console.log(`Local backend: ${backend.url}`);
  for (const signal of ['SIGINT', 'SIGTERM'] as const) process.once(signal, () => void backend.close());
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) {
  run().catch((error: unknown) => {
    console.error(error);
    process.exitCode = 1;
  });
}
