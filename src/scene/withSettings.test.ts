import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { businessKeys, type SettingName } from '../model/settings/SettingName';
import { DISPATCH } from './withSettings';

/** The words by which the code reads the settings. If two of them fit at the same place, the first one counts. */
const words: Record<string, SettingName> = {
  'AuthFieldSettingStore.signNumIsRequire': 'Logistics',
  'AuthFieldSettingStore.IsOpenConteiner': 'CustomStatisticsFields',
  'AuthFieldSettingStore.IsOpenAppointment': 'DriverScrambleAppointment',
  'AuthFieldSettingStore.CertificateExpired': 'DriverExpired',
  'AuthFieldSettingStore.DesensitizationData': 'DesensitizationData',
  AuthFieldSettingStore: 'AuthFields',
  'LogisticsSettingStore.acceptance': 'Process',
  LogisticsSettingStore: 'Logistics',
  SysConfigUtils: 'SysConfig',
  'LoginStore.patternSet': 'PatternSet',
  'LoginStore.roleLimit': 'RoleLimit',
  getInputLimit: 'CarLoadUpper',
  quantityFault: 'CarLoadUpper',
  getAuthMaximumTonnage: 'CarLoadUpper',
  ...Object.fromEntries(businessKeys.map(key => [`'${key}'`, key])),
};
const word = new RegExp(Object.keys(words).join('|'), 'g');

/** Modules that hold the settings, and shared ones that decide by them in only some of the forms, or show a label. */
const holders =
  /model\/settings|CardDataBuilder|ContainerItem|FormPictures|TransportNode|LoginStore|AuthStore/;

/** Lists and menus open without these settings. Until they are known, some buttons are missing. */
const features: SettingName[] = ['SysConfig', 'PatternSet', 'RoleLimit', 'DriverScrambleAppointment'];

const imports = /^import (type )?[^;]*? from '(.*?)';|import\('(.*?)'\)/gm;

/** The settings that a module and all its imports read. */
function settingsOf(module: string, found = new Set<SettingName>(), seen = new Set<string>()) {
  const path = require.resolve(module);
  if (seen.has(path) || holders.test(path)) return found;
  seen.add(path);
  const code = readFileSync(path, 'utf8');
  for (const [, isType, source, lazySource] of code.matchAll(imports)) {
    const imported = source ?? lazySource;
    if (!isType && imported.startsWith('.')) settingsOf(join(path, '..', imported), found, seen);
  }
  for (const [read] of code.replace(imports, '').matchAll(word)) found.add(words[read]);
  return found;
}

const scenes = readdirSync(__dirname, { recursive: true, encoding: 'utf8' })
  .filter(file => file.endsWith('/scenes.ts'))
  .flatMap(file => {
    const table = readFileSync(join(__dirname, file), 'utf8');
    const entries = table.matchAll(/import\('(.*?)'\)\.then\(m =>\s*(?:withSettings\(\s*)?m\.(\w+)(.*?)\)/gs);
    return [...entries].map(([, path, scene, names]) => [scene, names, join(__dirname, file, '..', path)]);
  });

test.each(scenes)('%s names the settings that its code reads', (_scene, names, path) => {
  const named = names.replace('DISPATCH', DISPATCH.join()).match(/\w+/g) ?? [];
  const read = [...settingsOf(path)].filter(name => named.length || !features.includes(name));
  expect(named.sort()).toEqual(read.sort());
});
