/*
 * Assigns the endpoint groups of this folder to the service names by which the app calls them.
 */
import type { Service } from '../../Service';
import { Account } from './Account';
import { Login } from './Login';
import { Promoter } from './Promoter';
import { Role } from './Role';
import { VerifyCodeService } from './VerifyCodeService';

export const accountServices: Record<string, Service> = {
  'Auth/Account': Account,
  'Auth/Login': Login,
  'Auth/Promoter': Promoter,
  'Auth/Role': Role,
  'Auth/VerifyCodeService': VerifyCodeService,
};
