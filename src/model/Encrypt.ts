import { cbc } from '@noble/ciphers/aes.js';
import { bytesToHex, utf8ToBytes } from '@noble/ciphers/utils.js';
import { BuildConfig } from '../platform/BuildConfig';

/** Encrypts a password with AES-CBC. The result is upper-case hexadecimal, as the server expects. */
export function Encrypt(text: string) {
  const cipher = cbc(utf8ToBytes(BuildConfig.encryptKey), utf8ToBytes(BuildConfig.encryptIv));
  return bytesToHex(cipher.encrypt(utf8ToBytes(text))).toUpperCase();
}
