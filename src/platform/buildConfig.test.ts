/*
 * Runs the environment scripts in a child Node process inside a temporary folder and compares the
 * settings they leave in `process.env`. Each call starts a fresh process, so nothing carries over
 * from one case to the next.
 */
import { execFileSync } from 'node:child_process'
import { cpSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import path from 'node:path'

/** A folder of its own, so that another `.env.local` doesn't count. */
const project = mkdtempSync(path.join(tmpdir(), 'yavro-'))
beforeAll(() => {
  for (const file of ['scripts/env.cjs', 'scripts/standIn.cjs', 'stand-in.env'])
    cpSync(file, path.join(project, file))
  const settings = 'EXPO_PUBLIC_CAPTCHA_URL=https://captcha.test\nCHROMIUM_PATH=/usr/bin/chromium\n'
  writeFileSync(path.join(project, '.env.local'), settings)
})
afterAll(() => rmSync(project, { recursive: true }))

/** The settings after a script has run, for a build that names this exchange, or none. */
function settingsFor(domain: string, script = 'env'): Record<string, string> {
  const code = `require('./scripts/${script}.cjs'); console.log(JSON.stringify(process.env))`
  const names = { EXPO_PUBLIC_DOMAIN: domain, EXPO_PUBLIC_LOGO_DOMAIN: domain }
  // Only the path and the two domain names are passed on; variables of the test run would
  // otherwise count as settings.
  const env = { PATH: process.env.PATH, ...names } as unknown as NodeJS.ProcessEnv
  // The scripts may print nothing else to standard output, or the parsing fails.
  return JSON.parse(execFileSync(process.execPath, ['-e', code], { cwd: project, env, encoding: 'utf8' }))
}

test('only a build that names no exchange gets the settings of the stand-in', () => {
  const page = 'EXPO_PUBLIC_SOCIAL_SIGN_IN_URL'
  expect(settingsFor('')[page]).toBe('/dev/provider')
  expect(settingsFor('https://yavro.test')[page]).toBeUndefined()
})

test('tests take the settings of the stand-in, and from .env.local only what is not for the app', () => {
  const settings = settingsFor('https://yavro.test', 'standIn')
  expect(settings).toMatchObject({
    EXPO_PUBLIC_DOMAIN: '',
    EXPO_PUBLIC_CAPTCHA_URL: '/dev/captcha',
    CHROMIUM_PATH: '/usr/bin/chromium',
  })
  // The child was started with this name set, so the script itself has to remove it.
  expect(settings).not.toHaveProperty('EXPO_PUBLIC_LOGO_DOMAIN')
})
