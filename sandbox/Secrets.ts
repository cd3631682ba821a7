import { createDecipheriv, randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';
import { build } from '../app.config';
import { Refusal } from './world/Refusal';

/** Decrypts a text of the app: AES-CBC as upper-case hex, with the key and IV of the app's build. */
export function decrypt(hex: string) {
  const key = Buffer.from(build.encryptKey);
  const decipher = createDecipheriv(`aes-${key.length * 8}-cbc`, key, Buffer.from(build.encryptIv));
  return decipher.update(hex, 'hex', 'utf8') + decipher.final('utf8');
}

export function decryptPassword(hex: string) {
  try {
    return decrypt(hex);
  } catch {
    throw new Refusal('密码格式错误');
  }
}

const scrypt = (password: string, salt: string) => scryptSync(password, salt, 32, { N: 1024 });

export function hashPassword(password: string) {
  const salt = randomBytes(16).toString('hex');
  return `${salt}:${scrypt(password, salt).toString('hex')}`;
}

export function isPassword(password: string, hash: string) {
  const [salt, digest] = hash.split(':');
  return timingSafeEqual(scrypt(password, salt), Buffer.from(digest, 'hex'));
}
