/*
 * Keeps a password as 'salt:key', both in hex, and checks one by deriving the key again with the
 * stored salt.
 */
import { randomBytes, scrypt, timingSafeEqual } from 'node:crypto';
import { promisify } from 'node:util';

const derive = promisify<string, string, number, Buffer>(scrypt);
const keyLength = 32;

export async function hashPassword(password: string): Promise<string> {
  const salt = randomBytes(16).toString('hex');
  return `${salt}:${(await derive(password, salt, keyLength)).toString('hex')}`;
}

/**
 * Expects a hash made by hashPassword: timingSafeEqual throws when lengths differ.
 */
export async function isPasswordOf(hash: string, password: string): Promise<boolean> {
  const [salt = '', key = ''] = hash.split(':');
  return timingSafeEqual(Buffer.from(key, 'hex'), await derive(password, salt, keyLength));
}
