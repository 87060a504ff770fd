const { mkdirSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');
const { AndroidConfig, withAndroidManifest, withDangerousMod } = require('expo/config-plugins');

/**
 * What Android's own backup and the move to a new phone take along: what the user made (`platform/keyValue.ts`) and the
 * automatic backups (`state/settings/backups.ts`). Cards would break the backup's limit of 25 MB and are downloaded
 * again; secrets can't be read on another phone. A database that was just written has its newest part in its log.
 */
const kept = ['SQLite/entries.db', 'SQLite/entries.db-wal', 'DozovozOrare'];

const rules = kept.map((path) => `<include domain="file" path="${path}"/>`).join('');
const FILES = {
  backup_until_android_11: `<full-backup-content>${rules}</full-backup-content>`,
  backup: `<data-extraction-rules><cloud-backup>${rules}</cloud-backup><device-transfer>${rules}</device-transfer></data-extraction-rules>`,
};

const withBackup = (config) => {
  const withFiles = withDangerousMod(config, [
    'android',
    (project) => {
      const folder = join(project.modRequest.platformProjectRoot, 'app/src/main/res/xml');
      mkdirSync(folder, { recursive: true });
      for (const [name, text] of Object.entries(FILES))
        writeFileSync(join(folder, `${name}.xml`), `<?xml version="1.0" encoding="utf-8"?>\n${text}\n`);
      return project;
    },
  ]);
  return withAndroidManifest(withFiles, (project) => {
    const { $: app } = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
    app['android:fullBackupContent'] = '@xml/backup_until_android_11';
    app['android:dataExtractionRules'] = '@xml/backup';
    return project;
  });
};

module.exports = Object.assign(withBackup, { kept });
