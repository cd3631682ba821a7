import { cbc } from '@noble/ciphers/aes.js';
import { bytesToHex, utf8ToBytes } from '@noble/ciphers/utils.js';
import { BuildConfig } from '../platform/BuildConfig';

/** Encrypts a password as the server decrypts it: AES-CBC, in upper-case hexadecimal. */
export function Encrypt(text: string) {
  const cipher = cbc(utf8ToBytes(BuildConfig.encryptKey), utf8ToBytes(BuildConfig.encryptIv));
  return bytesToHex(cipher.encrypt(utf8ToBytes(text))).toUpperCase();
}
