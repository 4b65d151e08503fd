/**
 * Holds the account texts: signing in, registering, resetting a password and linking a third-party
 * login to an email. They are nested by step, so equal wording is stored more than once;
 * 'Register' is in login.register, register.title and register.submit, and each can change without
 * the others. {{count}} and {{thirdParty}} are filled in by name when the text is shown, so a
 * translation may move them within the sentence but must keep their spelling.
 */
export const user = {
  phone: 'Phone Number',
  email: 'Email',
  phoneHint: 'Enter phone number',
  emailHint: 'Enter email address',
  passwordHint: 'Enter password',
  login: {
    title: 'Login',
    submit: 'Login',
    forgot: 'Forgot Password?',
    orWith: 'Or login with',
    noAccount: 'Don’t have an account?',
    register: 'Register',
  },
  forget: {
    title: 'Forgot password',
    smsCodeHint: 'Enter SMS code',
    emailCodeHint: 'Enter email code',
    submit: 'Next',
    newPassword: 'Enter new password',
    cfmPassword: 'Enter new password again',
  },
  register: {
    title: 'Register',
    submit: 'Register',
  },
  third: {
    bindSuccess: 'Successfully Bound',
    bound: 'Repeated binding',
    loginSuccess: 'Login successful',
    errorVerify: 'The code is incorrect, please try again',
    errorVerifyCount: 'Sorry, the email is incorrect, You have {{count}} more tries.',
    emailLabel: 'Email',
    emailPlaceholder: 'Enter email address',
    emailVerificationCodeLabel: 'Email Verification Code',
    emailVerificationCodePlaceholder: 'Enter email verification code',
    permissionDenied: '{{thirdParty}} permission denied',
    loginCancelled: '{{thirdParty}} login cancelled',
    linkEmail: {
      title: 'Link Email',
      subTitle:
        'Please enter your email for password reset, identity verification, and enhanced account security.',
    },
    verifyEmail: {
      title: 'Verify Email',
      subTitle:
        'The email linked to your third-party authentication has already been registered. Please verify your email to link this third-party authentication to the registered account.',
    },
  },
}
