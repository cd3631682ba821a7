import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { businessKeys, type SettingName } from '../model/settings/SettingName';
import { DISPATCH } from './withSettings';

/** How the code reads the settings. If two of these fit at the same place, the first one counts. */
const readers: Record<string, SettingName | undefined> = {
  'AuthFieldSettingStore.signNumIsRequire': 'Logistics',
  'AuthFieldSettingStore.IsOpenConteiner': 'CustomStatisticsFields',
  'AuthFieldSettingStore.IsOpenAppointment': 'DriverScrambleAppointment',
  'AuthFieldSettingStore.CertificateExpired': 'DriverExpired',
  'AuthFieldSettingStore.DesensitizationData': 'DesensitizationData',
  // Only a label.
  'AuthFieldSettingStore.ConteinerName': undefined,
  AuthFieldSettingStore: 'AuthFields',
  'LogisticsSettingStore.acceptance': 'Process',
  'LogisticsSettingStore.loadable': 'Process',
  'LogisticsSettingStore.getProcessSetting': 'Process',
  LogisticsSettingStore: 'Logistics',
  SysConfigUtils: 'SysConfig',
  'LoginStore.patternSet': 'PatternSet',
  'LoginStore.roleLimit': 'RoleLimit',
  getInputLimit: 'CarLoadUpper',
  getAuthMaximumTonnage: 'CarLoadUpper',
  ...Object.fromEntries(businessKeys.map(key => [`'${key}'`, key])),
};
const reader = new RegExp(Object.keys(readers).join('|'), 'g');

/** Modules that hold the settings, or read them for others. */
const holders = /model\/settings|CardDataBuilder|LoginStore|AuthStore/;

const imports = /^import (?!type)[^;]*? from '(\..*?)';|import\('(\..*?)'\)/gm;

/** The settings that a module and all its imports read. */
function settingsOf(module: string, found = new Set<SettingName>(), seen = new Set<string>()) {
  const path = require.resolve(module);
  if (seen.has(path) || holders.test(path)) return found;
  seen.add(path);
  const code = readFileSync(path, 'utf8');
  for (const [, source, lazySource] of code.matchAll(imports))
    settingsOf(join(path, '..', source ?? lazySource), found, seen);
  for (const [word] of code.replace(imports, '').matchAll(reader)) {
    const name = readers[word];
    if (name) found.add(name);
  }
  return found;
}

/** These scenes open without their settings. They ask for them when they are needed, or only offer less. */
const patient = [
  ...['OrderSourceList', 'SourceDetail', 'BiddingList', 'CarrierTabs', 'CarrierDetail', 'WayBillProgress'],
  ...['PublicSource', 'AddBankCardTab', 'BankCardOcr'],
];

const scenes = readdirSync(__dirname, { recursive: true, encoding: 'utf8' })
  .filter(file => file.endsWith('/scenes.ts'))
  .flatMap(file => {
    const table = readFileSync(join(__dirname, file), 'utf8');
    const entries = table.matchAll(/import\('(.*?)'\)\.then\(m =>\s*(?:withSettings\(\s*)?m\.(\w+)(.*?)\)/gs);
    return [...entries].map(([, path, scene, names]) => [scene, names, join(__dirname, file, '..', path)]);
  });

test.each(scenes)('%s names the settings that its code reads', (scene, names, path) => {
  const named = names.replace('DISPATCH', DISPATCH.join()).match(/\w+/g) ?? [];
  const read = settingsOf(path);
  // Menus and wallets follow the platform's features at any time.
  if (!named.length) read.delete('SysConfig');
  if (!patient.includes(scene)) expect(named.sort()).toEqual([...read].sort());
});
