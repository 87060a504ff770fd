import { execFileSync } from 'node:child_process';
import { cpSync, mkdtempSync, readdirSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { ALL_LANGUAGES } from '../src/content/i18n/languages';
import androidBackup from '../tools/androidBackup';

// What the platforms' build tools get: made in a copy, since it would lie in the project's root.
const root = join(import.meta.dirname, '..');
const copy = mkdtempSync(join(tmpdir(), 'native-'));
const read = (path: string) => readFileSync(join(copy, path), 'utf8').replaceAll(/>\s+</g, '><');

beforeAll(() => {
  for (const file of ['app.json', 'app.config.js', 'assets', 'index.ts', 'package.json', 'tools/androidBackup.js'])
    cpSync(join(root, file), join(copy, file), { recursive: true });
  symlinkSync(join(root, 'node_modules'), join(copy, 'node_modules'));
  const env = {
    ...process.env,
    CI: '1',
    EXPO_OFFLINE: '1',
    EXPO_NO_TELEMETRY: '1',
    EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID: '12-ab.apps.googleusercontent.com',
  };
  // without a template it would ask the network for the newest
  const template = join(root, 'node_modules/expo/template.tgz');
  execFileSync('npx', ['expo', 'prebuild', '--no-install', '--template', template], { cwd: copy, env, stdio: 'pipe' });
});
afterAll(() => rmSync(copy, { recursive: true }));

test('The Android project has what the app’s features need', () => {
  const manifest = read('android/app/src/main/AndroidManifest.xml');
  // the ways back from sign-ins
  for (const scheme of ['dozovozorare', 'murmurel']) expect(manifest).toContain(`<data android:scheme="${scheme}"/>`);
  // narration goes on while the app is in the background
  expect(manifest).toContain('android:foregroundServiceType="mediaPlayback"');
  const permissions = manifest.matchAll(
    /permission android:name="android\.permission\.(\w+)"(?! tools:node="remove")/g,
  );
  expect([...permissions].map(([, name]) => name)).toEqual([
    'FOREGROUND_SERVICE',
    'FOREGROUND_SERVICE_MEDIA_PLAYBACK',
    'INTERNET',
    'MODIFY_AUDIO_SETTINGS',
    'VIBRATE',
  ]);
  // The system's backups and the next phone get what the user made, and no secrets or cards.
  for (const attribute of ['fullBackupContent', 'dataExtractionRules']) {
    const name = manifest.match(`android:${attribute}="@xml/(\\w+)"`)?.[1];
    const included = read(`android/app/src/main/res/xml/${name}.xml`).matchAll(/<include domain="(.+?)" path="(.+?)"/g);
    expect(new Set(Array.from(included, ([, domain, path]) => `${domain} ${path}`))).toEqual(
      new Set(androidBackup.kept.map((path) => `file ${path}`)),
    );
  }
  // only builds for development speak plain http, as with the local backend
  expect(manifest).not.toContain('usesCleartextTraffic');
  expect(read('android/app/src/debug/AndroidManifest.xml')).toContain('android:usesCleartextTraffic="true"');
});

test('The iOS project has what the app’s features need', () => {
  const folder = readdirSync(join(copy, 'ios'))
    .find((name) => name.endsWith('.xcodeproj'))
    ?.replace('.xcodeproj', '');
  const plist = read(`ios/${folder}/Info.plist`);
  for (const scheme of ['dozovozorare', 'murmurel', 'com.googleusercontent.apps.12-ab'])
    expect(plist).toContain(`<string>${scheme}</string>`);
  expect(plist).toContain('<key>UIBackgroundModes</key><array><string>audio</string></array>');
  expect(plist).not.toContain('NSMicrophoneUsageDescription');
  const languages = plist.match(/<key>CFBundleLocalizations<\/key><array>(.*?)<\/array>/)?.[1] ?? '';
  const codes = [...languages.matchAll(/<string>(\w+)/g)].map(([, code]) => code);
  expect(codes.sort()).toEqual([...ALL_LANGUAGES].sort());
  expect(plist).toContain('<key>NSAllowsArbitraryLoads</key><false/>');
  expect(read(`ios/${folder}/${folder}.entitlements`)).toContain(
    '<key>com.apple.developer.applesignin</key><array><string>Default</string></array>',
  );
});
