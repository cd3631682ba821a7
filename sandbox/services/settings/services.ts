/*
 * Gathers the settings services into one record by key. The key need not follow the name of the
 * constant: `AreaService` stands under `Auth/Area`, while `ContainerService` keeps its full name.
 */
import type { Service } from '../../Service';
import { Agreement } from './Agreement';
import { AreaService } from './Area';
import { ContainerService } from './ContainerService';
import { DataDictionary } from './DataDictionary';
import { File } from './File';
import { PatternSet } from './PatternSet';
import { Setting } from './Setting';
import { SysConfigService } from './SysConfigService';

export const settingsServices: Record<string, Service> = {
  'Auth/Area': AreaService,
  'Auth/ContainerService': ContainerService,
  'Auth/DataDictionary': DataDictionary,
  'Auth/File': File,
  'Auth/SysConfigService': SysConfigService,
  'Bill/Agreement': Agreement,
  'Bill/PatternSet': PatternSet,
  'Bill/Setting': Setting,
};
