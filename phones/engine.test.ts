import { execFileSync } from 'node:child_process';
import { join } from 'node:path';
import { test } from 'vitest';
import { phoneBundle } from '../tools/build.mjs';

const COMPILERS: Record<string, string> = { linux: 'linux64-bin', darwin: 'osx-bin', win32: 'win64-bin' };
const compiler = join(
  import.meta.dirname,
  '../node_modules/hermes-compiler/hermesc',
  COMPILERS[process.platform] ?? '',
);

// The simulated phones run on Node's engine, which knows more syntax and patterns than that of real ones.
test.each(['android', 'ios'])('The engine of phones understands the bundle for %s', (platform) => {
  const bundle = phoneBundle(platform);
  // not to the null device: the compiler replaces the file that it writes, as root also that one
  execFileSync(join(compiler, 'hermesc'), ['-O0', '-w', '-emit-binary', '-out', `${bundle}.hbc`, bundle]);
});
