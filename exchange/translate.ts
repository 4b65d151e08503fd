/*
 * Turns the exchange's English messages into the language of a request by looking them up in two
 * tables. Each row holds the English, Chinese and Portuguese text in that order, and the English
 * one serves as the key, so rewording a message elsewhere means rewording its row too. Whole
 * messages are tried first, then openings that stand before a name. Names of the promotion tasks
 * join the first table and are translated the same way.
 */
import { tasks } from './desks/promotions/tasks'
import { type Text, textIn } from './desks/textIn'

/** The messages that users meet most. The others stay in English. */
const messages: Text[] = [
  ['Incorrect account or password', '账号或密码错误', 'Conta ou senha incorreta'],
  // The app recognises a wrong code by this exact text.
  [
    'The code is incorrect, please try again',
    '验证码错误,请再次输入',
    'O código está incorreto, tente novamente',
  ],
  ['Captcha error', '图形验证码错误', 'Captcha incorreto'],
  ['Fund password error', '资金密码错误', 'Senha de fundos incorreta'],
  ['Authenticator code error', '谷歌验证码错误', 'Código do autenticador incorreto'],
  ['This account does not exist', '账号不存在', 'Esta conta não existe'],
  ['This account already exists', '账号已存在', 'Esta conta já existe'],
  ['This username already exists', '用户名已存在', 'Este nome de usuário já existe'],
  ['This user does not exist', '用户不存在', 'Este usuário não existe'],
  ['Invitation code does not exist', '邀请码不存在', 'Código de indicação inexistente'],
  ['Invalid phone number', '手机号码无效', 'Telefone inválido'],
  ['Invalid e-mail address', '邮箱地址无效', 'E-mail inválido'],
  ['Invalid address', '地址无效', 'Endereço inválido'],
  ['Invalid amount', '金额无效', 'Valor inválido'],
  ['Amount out of range', '金额超出范围', 'Valor fora dos limites'],
  ['The amount is too small', '数量太小', 'O valor é muito baixo'],
  ['Insufficient balance', '余额不足', 'Saldo insuficiente'],
  ['Insufficient margin', '保证金不足', 'Margem insuficiente'],
  ['The market is closed', '休市中', 'O mercado está fechado'],
  [
    'Fixed savings are locked until their end',
    '定期产品到期前不能赎回',
    'Aplicações fixas só podem ser resgatadas no vencimento',
  ],
  ['Please sign in', '请先登录', 'Faça login'],
  ['Subscription', '申购', 'Aplicação'],
  ['Redemption', '赎回', 'Resgate'],
  ['Interest', '利息', 'Juros'],
  ['Deposit', '充值', 'Depósito'],
  ['Withdrawal', '提现', 'Saque'],
  ['Purchase', '法币购买', 'Compra'],
  ['C2C Purchase', 'C2C 购买', 'Compra C2C'],
  ['Account Transfer', '账户划转', 'Transferência entre contas'],
  ['Perpetual Account', '永续账户', 'Conta de perpétuos'],
  ['Earn Account', '理财账户', 'Conta Earn'],
  ['Commission', '佣金', 'Comissão'],
  ['Position Opened', '开仓', 'Posição aberta'],
  ['Position Closed', '平仓', 'Posição fechada'],
  ['Overnight Fee', '递延费', 'Taxa por noite'],
  ['Campaign Bonus', '活动赠金', 'Bônus de campanha'],
  ['Bonus Expired', '赠金过期', 'Bônus expirado'],
  ['Flarion', '竞猜', 'Flarion'],
  ['Flarion Order', '竞猜下单', 'Ordem Flarion'],
  ['Flarion Payout', '竞猜派奖', 'Prêmio Flarion'],
  ...tasks.map(({ name }) => name),
]

/** What comes before the name of a coin or a user. */
const openings: Text[] = [
  ['Buy ', '买入 ', 'Compra de '],
  ['Sell ', '卖出 ', 'Venda de '],
  ['To ', '转给 ', 'Para '],
  ['From ', '来自 ', 'De '],
]

/** An English message of the exchange in the language of the request. */
export function translate(language: string, message: string) {
  // The whole text must match, including case and punctuation. If two rows shared an English text,
  // the first would win.
  const texts = messages.find(([english]) => english === message)
  if (texts) return textIn(language, texts)
  // Each opening ends in a space, which keeps a longer word from matching: 'Total' does not begin
  // with 'To '. Only the start is compared, so whatever follows counts as the name.
  const opening = openings.find(([english]) => message.startsWith(english))
  // The cut is as long as the English opening, whatever the length of its translation. For 'Buy
  // BTC' in Portuguese, four characters are dropped and 'BTC' follows 'Compra de '. A message
  // without a known opening is returned unchanged, so an untranslated text never fails.
  return opening ? textIn(language, opening) + message.slice(opening[0].length) : message
}
