// Tests and measurements run against the stand-in exchange, whatever .env.local names.
process.env.EXPO_NO_DOTENV = '1'
process.env.EXPO_PUBLIC_DOMAIN = ''
require('./env.cjs')
