import { initI18n } from '../language/initI18n'
import { failureMessage } from './failureMessage'

beforeAll(() => initI18n('en-US'))

it.each([
  [{ code: 500, message: 'Wrong {0}code' }, /^Wrong code$/],
  [{ code: 500, message: ['Wrong'] }, /^An error has occurred/],
  // An unclear answer may be that of a success, and so may its message.
  [{ message: 'Success' }, /^An error has occurred/],
  [{ code: '0', message: 'Success' }, /^An error has occurred/],
  [{ code: 'OK', message: 'Success' }, /^An error has occurred/],
  [{ status: 'TimeOut', message: 'Success' }, /^An error has occurred/],
  [{ code: 'E1001', message: 'Insufficient balance' }, /^Insufficient balance$/],
  [{ code: 'ok', status: 'REJECTED', message: 'Too late' }, /^Too late$/],
  [undefined, /^Network anomaly/],
])('says of the failure %j: %s', (failure, text) => expect(failureMessage(failure)).toMatch(text))
