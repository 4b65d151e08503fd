/*
 * Supplies the exchange's announcements as HTML fragments in three languages, with a salutation
 * and a sign-off kept apart from the bodies. The helpers list and fees run inside the template
 * strings while the module loads, so every body is a finished string by the time it is imported.
 * Age is stored as a number of days rather than a date, which leaves the calendar date to the code
 * that reads it. The array runs from newest to oldest, from 0 to 14 days; pinned entries stand at
 * their place by age, so a reader that wants them on top must sort by isPinned.
 */
import type { Text } from '../textIn'

/**
 * The type is a bare number, so the compiler does not catch a code outside those listed above the
 * array. A daysAgo of 0 means today, and a larger number is older. A missing isPinned is undefined
 * and counts as not pinned. Titles are plain wording, while bodies carry tags. Text demands
 * exactly three entries, so a forgotten translation fails to compile, but two languages in the
 * wrong order do not.
 */
type Notice = { type: number; daysAgo: number; isPinned?: boolean; title: Text; body: Text }

/**
 * Items go in as HTML and are not escaped; the activity notice relies on this for the bold and
 * italic words in its steps. Use the ordered form where the sequence matters, as in the steps for
 * taking part. Joining with an empty string is needed, since an array placed directly in a
 * template would show commas between its items.
 */
const list = (tag: 'ul' | 'ol', ...items: string[]) =>
  `<${tag}>${items.map((item) => `<li>${item}</li>`).join('')}</${tag}>`
/**
 * Only the headings are translated; the rows are shared, so the three languages cannot disagree
 * about a fee. The headings must be three, in the order coin, old fee, new fee, to line up with
 * the rows, and the string array type does not check that. Each join puts a closing and an opening
 * tag between cells, so three cells need two joins inside one outer pair. The BTC row, for
 * example, reads 0.0005 before and 0.0002 now. The figures keep a decimal point in Portuguese as
 * well.
 */
const fees = (head: string[]) =>
  `<table><tr><th>${head.join('</th><th>')}</th></tr>${[
    ['BTC', '0.0005', '0.0002'],
    ['ETH', '0.004', '0.0015'],
    ['USDT (TRC20)', '2', '1'],
  ]
    .map((row) => `<tr><td>${row.join('</td><td>')}</td></tr>`)
    .join('')}</table>`

/**
 * A complete paragraph of its own, so it can be put before any body without changing the body's
 * markup. No body below contains a salutation, and adding one there could show it twice.
 */
export const greeting: Text = [
  '<p>Dear Yavro users,</p>',
  '<p>尊敬的 Yavro 用户：</p>',
  '<p>Prezados usuários da Yavro,</p>',
]
/**
 * The counterpart for the end of a notice. The line break keeps thanks and team name in one
 * paragraph, on two lines.
 */
export const closing: Text = [
  '<p>Thank you for your support.<br><b>The Yavro Team</b></p>',
  '<p>感谢您的支持。<br><b>Yavro 团队</b></p>',
  '<p>Obrigado pelo seu apoio.<br><b>Equipe Yavro</b></p>',
]

/** Types: 3 latest, 4 spot, 5 margin, 7 activity. */
export const notices: Notice[] = [
  {
    type: 4,
    daysAgo: 0,
    isPinned: true,
    title: [
      'SOL/USDT and ADA/USDT are open for spot trading',
      'SOL/USDT、ADA/USDT 现货交易已上线',
      'SOL/USDT e ADA/USDT já estão no mercado à vista',
    ],
    body: [
      `<p>Yavro has listed <b>Solana (SOL)</b> and <b>Cardano (ADA)</b> on the spot market.</p><h3>What is open</h3>${list('ul', 'Trading in SOL/USDT and ADA/USDT, with limit and market orders', 'Deposits and withdrawals of both coins')}<blockquote>Prices of newly listed coins can move sharply. Trade only with money that you can afford to lose.</blockquote>`,
      `<p>Yavro 现货市场已上线 <b>Solana (SOL)</b> 和 <b>Cardano (ADA)</b>。</p><h3>已开放</h3>${list('ul', 'SOL/USDT、ADA/USDT 限价与市价交易', '两种代币的充值与提现')}<blockquote>新上线代币价格波动较大，请谨慎投资。</blockquote>`,
      `<p>A Yavro listou <b>Solana (SOL)</b> e <b>Cardano (ADA)</b> no mercado à vista.</p><h3>O que está aberto</h3>${list('ul', 'Negociação de SOL/USDT e ADA/USDT, com ordens limite e a mercado', 'Depósitos e saques das duas moedas')}<blockquote>Moedas recém-listadas podem oscilar muito. Negocie apenas o que pode perder.</blockquote>`,
    ],
  },
  {
    type: 3,
    daysAgo: 1,
    title: [
      'Scheduled wallet maintenance on Sunday',
      '周日钱包例行维护',
      'Manutenção das carteiras no domingo',
    ],
    body: [
      `<p>We will upgrade our wallets on Sunday from <b>02:00 to 03:00 (UTC)</b>. During this hour:</p>${list('ul', 'Deposits and withdrawals pause, and are processed afterwards.', 'Trading goes on as usual. Open orders and positions are not affected.')}`,
      `<p>我们将于周日 <b>02:00 至 03:00 (UTC)</b> 升级钱包系统。维护期间：</p>${list('ul', '充值与提现暂停，维护结束后依次处理。', '交易照常进行，委托与持仓不受影响。')}`,
      `<p>Vamos atualizar as carteiras no domingo, das <b>02:00 às 03:00 (UTC)</b>. Nesse período:</p>${list('ul', 'Depósitos e saques ficam pausados e são processados depois.', 'A negociação continua. Ordens e posições não são afetadas.')}`,
    ],
  },
  {
    type: 7,
    daysAgo: 3,
    isPinned: true,
    title: [
      'Trading week: share a pool of 50,000 USDT',
      '交易周：瓜分 50,000 USDT 奖池',
      'Semana de trading: divida 50.000 USDT',
    ],
    body: [
      `<p>Trade this week and take your share of <b>50,000 USDT</b> in trading bonuses.</p><h3>How to take part</h3>${list('ol', 'Open the Reward Hub and choose <i>Advanced Tasks</i>.', 'Press <b>Participate</b>.', 'Trade at least 10,000 USDT within seven days.')}<p>The pool is shared by trading volume and paid within three working days.</p>`,
      `<p>本周参与交易，即可瓜分 <b>50,000 USDT</b> 交易赠金。</p><h3>参与方式</h3>${list('ol', '进入奖励中心，选择进阶任务。', '点击<b>参与</b>。', '七日内交易额达到 10,000 USDT。')}<p>奖池按交易额分配，三个工作日内发放。</p>`,
      `<p>Negocie nesta semana e leve sua parte de <b>50.000 USDT</b> em bônus.</p><h3>Como participar</h3>${list('ol', 'Abra a central de recompensas e escolha as tarefas avançadas.', 'Toque em <b>Participar</b>.', 'Negocie pelo menos 10.000 USDT em sete dias.')}<p>O prêmio é dividido por volume e pago em três dias úteis.</p>`,
    ],
  },
  {
    type: 3,
    daysAgo: 6,
    title: ['Withdrawal fees have been lowered', '提币手续费下调', 'Taxas de saque reduzidas'],
    body: [
      `<p>Network costs have fallen, and we pass the saving on to you.</p>${fees(['Coin', 'Before', 'Now'])}<p>The fee that applies is always shown before you confirm a withdrawal.</p>`,
      `<p>随着网络费用下降，我们同步下调提币手续费。</p>${fees(['币种', '调整前', '调整后'])}<p>实际手续费以提币确认页面为准。</p>`,
      `<p>Os custos de rede caíram, e repassamos a economia a você.</p>${fees(['Moeda', 'Antes', 'Agora'])}<p>A taxa válida sempre aparece antes de confirmar o saque.</p>`,
    ],
  },
  {
    type: 5,
    daysAgo: 9,
    title: [
      'Trading hours of commodities and US stocks on public holidays',
      '节假日期间商品及美股交易时间调整',
      'Horários de commodities e ações dos EUA nos feriados',
    ],
    body: [
      '<p>Margin products on commodities and US stocks follow the hours of their home markets and close on their public holidays.</p><p>Positions cannot be closed while a market is shut, and it may reopen at a different price. Please <b>check your margin</b> beforehand. Crypto products trade as usual.</p>',
      '<p>商品及美股杠杆产品跟随其所属市场的交易时间，节假日休市。</p><p>休市期间无法平仓，开盘价格可能跳空，请提前<b>检查保证金</b>。加密货币产品照常交易。</p>',
      '<p>Os produtos de margem de commodities e ações dos EUA seguem o horário de seus mercados e fecham nos feriados.</p><p>Não é possível fechar posições com o mercado fechado, e ele pode reabrir a outro preço. <b>Confira sua margem</b> antes. Cripto continua normalmente.</p>',
    ],
  },
  {
    type: 3,
    daysAgo: 14,
    title: [
      'Security reminder: beware of fake support agents',
      '安全提醒：谨防假冒客服',
      'Alerta de segurança: cuidado com falsos atendentes',
    ],
    body: [
      `<p>Our staff will <b>never</b> ask for your password or a verification code, or tell you to send coins to a &ldquo;safe address&rdquo;.</p>${list('ul', 'Reach support only from inside the app.', 'Set a fund password and add a passkey.', 'Check every address before you withdraw.')}`,
      `<p>我们的工作人员<b>绝不会</b>索要密码或验证码，也不会要求您转账至“安全地址”。</p>${list('ul', '请仅通过应用内联系客服。', '设置资金密码并添加通行密钥。', '提币前仔细核对地址。')}`,
      `<p>Nossa equipe <b>nunca</b> pede sua senha ou código, nem manda enviar moedas a um &ldquo;endereço seguro&rdquo;.</p>${list('ul', 'Fale com o suporte apenas pelo app.', 'Defina uma senha de fundos e adicione uma chave de acesso.', 'Confira cada endereço antes de sacar.')}`,
    ],
  },
]
