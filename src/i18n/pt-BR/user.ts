/**
 * Brazilian Portuguese texts for accounts: sign-in, registration, password reset, referral codes,
 * colour themes and linking a third-party login. login, forget, register and third each group the
 * texts of one flow, so the same key, such as title, can recur in several. errorVerifyCount takes
 * the remaining tries as {{count}}. i18next also uses count to look for a plural form and, finding
 * no suffixed key, falls back to this one, so 1 and 4 get the same wording. Limits such as 50
 * characters or five failed checks are only stated here; changing the text does not change the
 * check.
 */
export const user = {
  phoneNumZeroWarning: 'O número de telefone não pode começar com 0',
  phone: 'Número de telefone',
  email: 'E-mail',
  referralAccordion: 'Código de referência (opcional)',
  AddReferralTitle: 'Adicionar código de referência',
  AddReferralInfo:
    'Sua conta foi criada com sucesso. Insira seu código de indicação se tiver um. Caso contrário, pressione ‘feito‘.',
  AddReferralBtnNext: 'feito',
  phoneHint: 'Digite o número de telefone',
  emailHint: 'Insira o endereço de e-mail',
  passwordHint: 'Digite a senha',
  referralHint: 'Digite o código de referência',
  referralHint2: 'Por favor, insira seu código de referência',
  emailLenLimitWarn: 'Limite de caracteres: 50 caracteres',
  colorTheme: 'Tema de cores',
  greenUpRedDown: 'Verde - Alta, Vermelho - Baixa',
  redUpGreenDown: 'Verde - Baixa, Vermelho - Alta',
  blueUpRedDown: 'Azul - Alta, Vermelho - Baixa',
  redUpBlueDown: 'Azul - Baixa, Vermelho - Alta',
  currency: {
    CNY: 'CNY',
    USD: 'USD',
  },
  login: {
    title: 'Login',
    login: 'Login',
    submit: 'Login',
    forgot: 'Esqueceu sua senha?',
    noAccount: 'Não tem uma conta?',
    register: 'Registrar-se',
    getCodeFail: 'Falha ao obter código',
  },
  forget: {
    title: 'Esqueceu sua senha',
    smsCodeHint: 'Digite o código do SMS',
    emailCodeHint: 'Digite o código do e-mail',
    submit: 'Próximo',
    newPassword: 'Digite a nova senha',
    cfmPassword: 'Digite a nova senha novamente',
  },
  register: {
    title: 'Registrar-se',
    submit: 'Registrar-se',
    haveAccount: 'Já registrado',
    login: 'Login',
  },
  third: {
    bindSuccess: 'Vinculado com Sucesso',
    bound: 'Ligação repetida',
    loginSuccess: 'Login bem-sucedido',
    errorVerify: 'O código está incorreto, tente novamente',
    errorVerifyCount: 'Desculpe, o e-mail está incorreto. Você tem mais {{count}} tentativas.',
    linkEmail: {
      title: 'E-mail de link',
      subTitle:
        'O e-mail associado a esta conta Apple já foi usado. Insira o e-mail e o código de verificação para vinculá-lo a esta conta.',
    },
    verifyEmail: {
      title: 'Vincular Conta Existente',
      subTitle:
        'Este e-mail já está registrado. Você pode verificá-lo e vinculá-lo à sua conta de terceiros.',
    },
    emailLabel: 'E-mail',
    emailPlaceholder: 'Insira o endereço de e-mail',
    emailVerificationCodeLabel: 'Código de verificação do e-mail',
    emailVerificationCodePlaceholder: 'Digite o código de verificação do e-mail',
    permissionDenied: 'Permissão de {{thirdParty}} negada',
    loginCancelled: 'Login de {{thirdParty}} cancelado',
    exceededTimeDialog: {
      title: 'Vinculação malsucedida',
      content:
        'Você falhou na verificação de e-mail cinco vezes. Por razões de segurança, por favor, faça o login novamente para vincular a conta à sua conta de mídia social.',
    },
    appleLoginCancelled:
      'Não é possível continuar com a autenticação. Por favor, tente novamente mais tarde.',
    checkInvitationCodeSuccess: 'Vinculado com Sucesso',
  },
}
