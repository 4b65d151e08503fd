import { md5 as digest } from 'js-md5'

/** MD5 of a text's UTF-8 bytes as 32 lower-case hexadecimal digits. The servers check passwords and signatures by it. */
export const md5 = (text: string): string => digest(text)
