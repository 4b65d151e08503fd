import { execFileSync } from 'node:child_process'

/** What a build gets that names this exchange, or none. */
function settingsFor(domain: string): Record<string, string> {
  const code = "require('./scripts/env.cjs'); console.log(JSON.stringify(process.env))"
  const env = { PATH: process.env.PATH, EXPO_PUBLIC_DOMAIN: domain } as unknown as NodeJS.ProcessEnv
  return JSON.parse(execFileSync(process.execPath, ['-e', code], { env, encoding: 'utf8' }))
}

test('only a build that names no exchange gets the settings of the stand-in', () => {
  const page = 'EXPO_PUBLIC_SOCIAL_SIGN_IN_URL'
  expect(settingsFor('')[page]).toBe('/dev/provider')
  expect(settingsFor('https://yavro.test')[page]).toBeUndefined()
})
