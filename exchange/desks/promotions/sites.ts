/*
 * Holds the wording of the simple pages that the app opens and maps each address to its page. A
 * page is a title, an introduction and pairs of head and body, each in three languages. The
 * address has to match a key exactly, and the keys differ in form: most end in a slash, while the
 * one for invitations does not. Both beginner guide addresses lead to the same object, so the
 * language in the path does not choose the wording; that is left to whoever reads the Text. The
 * page constants must stay above the map, which reads them while the module loads.
 */
import type { Text } from '../textIn'

/**
 * Each part is a pair, head first and body second, and each half is a full Text, so a part holds
 * six strings. The nesting goes by part and then by language, not the other way round. The wording
 * is plain, without the tags that notice bodies carry.
 */
export type Site = { title: Text; intro: Text; parts: [head: Text, body: Text][] }

/**
 * The parts follow a newcomer's path, from deposit to purchase to leverage, and end with account
 * security. The leverage figure holds because the margin at 10X is a tenth of the position: 100
 * USDT carries 1,000 USDT, and a 10% move against it costs 100 USDT, the whole margin.
 */
const beginnerGuide: Site = {
  title: ['Beginner guide', '新手指南', 'Guia para iniciantes'],
  intro: [
    'From the first deposit to the first trade.',
    '从第一次充值到第一笔交易。',
    'Do primeiro depósito à primeira negociação.',
  ],
  parts: [
    [
      ['How do I deposit?', '如何充值？', 'Como deposito?'],
      [
        'Open Assets, press Deposit and choose the coin and its network. Send the coins to the address that is shown. The network must be the same on both sides.',
        '打开资产页，点击充值，选择币种和网络，然后向显示的地址转账。两边的网络必须一致。',
        'Abra Ativos, toque em Depositar e escolha a moeda e a rede. Envie as moedas para o endereço exibido. A rede deve ser a mesma dos dois lados.',
      ],
    ],
    [
      ['How do I buy my first coin?', '如何买入第一枚币？', 'Como compro minha primeira moeda?'],
      [
        'Choose a pair in the spot market and press Buy. A market order is filled at once at the current price; a limit order waits for yours.',
        '在现货市场选择交易对并点击买入。市价单按当前价格立即成交，限价单等待您设定的价格。',
        'Escolha um par no mercado spot e toque em Comprar. Uma ordem a mercado é executada na hora; uma ordem limite espera pelo seu preço.',
      ],
    ],
    [
      ['What does leverage do?', '杠杆有什么作用？', 'O que faz a alavancagem?'],
      [
        'It multiplies gains and losses alike. At 10X, a price that moves 10% against you takes the whole margin. Practise with demo trading first.',
        '杠杆会同时放大盈利和亏损。10倍杠杆下，价格反向变动10%就会亏掉全部保证金。建议先用模拟交易练习。',
        'Ela multiplica ganhos e perdas. Com 10X, um preço que anda 10% contra você consome toda a margem. Pratique antes na conta demo.',
      ],
    ],
    [
      ['How do I keep my account safe?', '如何保护账户安全？', 'Como protejo minha conta?'],
      [
        'Set a fund password and an authenticator or a passkey. Nobody from Yavro will ever ask you for a code.',
        '设置资金密码，并绑定身份验证器或通行密钥。Yavro 工作人员绝不会向您索要验证码。',
        'Crie uma senha de fundos e ative um autenticador ou uma passkey. Ninguém da Yavro pedirá um código a você.',
      ],
    ],
  ],
}

/**
 * Since the introduction says that nobody replies, every answer has to be enough on its own. The
 * answers name places in the app, such as Assets > Spot > History and Account security, and have
 * to follow if those are renamed. The first answer depends on sign-in codes being printed in the
 * server's terminal.
 */
const support: Site = {
  title: ['Customer support', '在线客服', 'Suporte'],
  intro: [
    'What most people ask us. This exchange is a stand-in, so nobody answers messages here.',
    '以下是常见问题。这是模拟交易所，此处没有人工客服。',
    'O que mais nos perguntam. Esta corretora é simulada, por isso ninguém responde mensagens aqui.',
  ],
  parts: [
    [
      ['I receive no code', '收不到验证码', 'Não recebo o código'],
      [
        'Codes appear in the terminal in which the exchange runs.',
        '验证码显示在运行交易所的终端里。',
        'Os códigos aparecem no terminal em que a corretora roda.',
      ],
    ],
    [
      ['My deposit has not arrived', '充值未到账', 'Meu depósito não chegou'],
      [
        'A network needs some confirmations first. Look for the transaction under Assets > Spot > History.',
        '充值需要网络确认。请在 资产 > 现货 > 历史 中查看。',
        'A rede precisa de algumas confirmações. Procure a transação em Ativos > Spot > Histórico.',
      ],
    ],
    [
      ['I have lost my authenticator', '身份验证器丢失', 'Perdi meu autenticador'],
      [
        'Sign in with your e-mail address or phone, and reset it under Account security.',
        '请用邮箱或手机登录，在账户安全中重置。',
        'Entre com seu e-mail ou telefone e redefina-o em Segurança da conta.',
      ],
    ],
  ],
}

/**
 * Each box costs ten times the one before: 10, 100, then 1,000 points. The prize ranges overlap,
 * as silver starts at 15 USDT while bronze reaches 50. They are wording only, and nothing here
 * draws a prize, so a change of the rules must be made in all three languages by hand. Portuguese
 * writes the thousand as 1.000.
 */
const prizePool: Site = {
  title: ['Flarion Prize', '竞猜奖池', 'Prêmio Flarion'],
  intro: [
    'Every trade in Flarion earns points (YVP), and points open mystery boxes.',
    '每笔竞猜交易都可获得积分（YVP），用积分开启盲盒。',
    'Cada negociação no Flarion rende pontos (YVP), e os pontos abrem caixas misteriosas.',
  ],
  parts: [
    [
      ['Bronze box: 10 YVP', '青铜盲盒：10 YVP', 'Caixa de bronze: 10 YVP'],
      ['1 to 50 USDT', '1 至 50 USDT', '1 a 50 USDT'],
    ],
    [
      ['Silver box: 100 YVP', '白银盲盒：100 YVP', 'Caixa de prata: 100 YVP'],
      ['15 to 1,000 USDT', '15 至 1,000 USDT', '15 a 1.000 USDT'],
    ],
    [
      ['Gold box: 1,000 YVP', '黄金盲盒：1,000 YVP', 'Caixa de ouro: 1.000 YVP'],
      ['200 USDT up to the whole pool', '200 USDT 至全部奖池', '200 USDT até o prêmio inteiro'],
    ],
  ],
}

/**
 * The step numbers are part of the heads, so adding or moving a step means renumbering it in each
 * language. The order of the parts must agree with those numbers.
 */
const invitation: Site = {
  title: ['Invite and earn', '邀请返佣', 'Indique e ganhe'],
  intro: [
    'You get a share of the trading fees of everybody whom you invite.',
    '好友交易，您就能获得手续费返佣。',
    'Você recebe parte das taxas de quem indicar.',
  ],
  parts: [
    [
      ['1. Share your link', '1. 分享链接', '1. Compartilhe seu link'],
      ['You find it on the Referral page.', '链接在推荐页面。', 'Ele está na página de indicações.'],
    ],
    [
      ['2. Your friend trades', '2. 好友交易', '2. Seu amigo negocia'],
      ['Spot, margin or perpetual.', '现货、合约或永续均可。', 'Spot, margem ou perpétuos.'],
    ],
    [
      ['3. You are paid', '3. 获得返佣', '3. Você recebe'],
      [
        'At once, in the currency of the trade.',
        '返佣以交易币种实时到账。',
        'Na hora, na moeda da negociação.',
      ],
    ],
  ],
}

/**
 * Here a part is an offer rather than a question: the head gives price and seller, the body the
 * limits and the means of payment. The limits are in CNY, so 500 CNY at 7.11 buys about 70.3 USDT.
 * The offers are fixed text and do not follow a market.
 */
const c2cMarket: Site = {
  title: ['C2C market', 'C2C 市场', 'Mercado C2C'],
  intro: [
    'Buy USDT from other users. The exchange holds the coins until the seller has the money.',
    '向其他用户购买 USDT。卖家确认收款前，币由交易所托管。',
    'Compre USDT de outros usuários. A corretora guarda as moedas até o vendedor receber.',
  ],
  parts: [
    [
      ['7.11 CNY · LiWei', '7.11 CNY · LiWei', '7,11 CNY · LiWei'],
      ['500 to 20,000 CNY, bank card', '500 至 20,000 CNY，银行卡', '500 a 20.000 CNY, cartão bancário'],
    ],
    [
      ['7.13 CNY · Morning Star', '7.13 CNY · 晨星', '7,13 CNY · Morning Star'],
      [
        '1,000 to 50,000 CNY, bank card',
        '1,000 至 50,000 CNY，银行卡',
        '1.000 a 50.000 CNY, cartão bancário',
      ],
    ],
  ],
}

/**
 * An empty list of parts is valid, so code that shows a page must cope with a title and an
 * introduction alone.
 */
const aboutUs: Site = {
  title: ['About Yavro', '关于 Yavro', 'Sobre a Yavro'],
  intro: [
    'One app for spot, margin and perpetual markets, with simulated money to practise.',
    '现货、合约、永续，一个应用全部搞定，还可使用模拟资金练习。',
    'Um só aplicativo para spot, margem e perpétuos, com dinheiro simulado para praticar.',
  ],
  parts: [],
}

/** The exchange's web pages that the app shows, by address. */
export const sites: Record<string, Site> = {
  '/en/helpCenterApp/beginnerGuide/': beginnerGuide,
  '/zh/helpCenterApp/beginnerGuide/': beginnerGuide,
  '/support/': support,
  '/quizPoolApp/': prizePool,
  '/inviteRebate': invitation,
  '/c2c/': c2cMarket,
  '/actYavro/': aboutUs,
}
