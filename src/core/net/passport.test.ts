import { md5 } from '@/platform/md5'
import { passport } from './passport'

it('signs the sorted fields, with the key that the build is given', () => {
  process.env.EXPO_PUBLIC_REGISTER_SIGN_KEY = 'a key of this build'
  expect(passport({ password: 'x', Email: 'a@b.c', countryId: 7 })).toBe(
    md5('Email=a@b.c&countryId=7&password=x&key=a key of this build'),
  )
})
