import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

/** The MD5 digest of a pay password, in lower-case hexadecimal. */
export const hex_md5 = (text: string) => bytesToHex(md5(utf8ToBytes(text)));
