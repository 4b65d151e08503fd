/**
 * Simplified Chinese texts for the rewards centre. The FAQ runs in the same order as the
 * Portuguese one: trading bonus, YVP, then yvUSD. newUserTask stands last here but earlier there,
 * which does not matter for a lookup by key; the order inside the array does, as an entry is known
 * by its index. Compensation figures are plain text spread over several answers: a loss of 40 USDT
 * allows at most 50%, so 20 yvUSD would bring 20 USDT at 1:1. Change such a figure in both
 * languages at once. rule.content carries its numbering in the text, so inserting a rule means
 * renumbering those after it.
 */
export const rewardHub = {
  header: '奖励中心',
  checkIn: {
    title: '每日签到领取奖励',
    subtitle: '奖励可用于抵扣交易手续费',
    button: '立即签到',
    alreadyButton: '今日已签',
  },
  getBonus: {
    title: '您已获得奖励，价值为',
    confirm: '好的',
  },
  title: '立即开启你的加密货币之旅',
  subtitle: '小挑战，大回报',
  unlockedreward: '已解锁的奖励',
  newUserTaskTab: '新手任务',
  advancedTaskTab: '限期任务',
  taskType: '红包‧衍生品',
  randomPrize: '惊喜奖项',
  status: {
    '-1': '立即开始',
    '0': '领取',
    '1': '已完成',
  },
  faq: {
    title: '常见问题',
    content: [
      {
        quastion: '什么是交易红包？',
        answer: '交易红包可用于抵扣合约交易50%的手续费。',
      },
      {
        quastion: '交易红包如何使用？',
        answer: '扣除手续费时，会优先使用红包；红包不足的部分，再从账户余额中扣除。',
      },
      {
        quastion: '交易红包可以提现吗？',
        answer: '不可以，交易红包不能提现。',
      },
      {
        quastion: '交易红包会过期吗？',
        answer: '不会，交易红包没有有效期限制。',
      },
      {
        quastion: '在哪里查看红包余额？',
        answer: '您可以在 资产 > 合约 > 红包 中查看。',
      },
      {
        quastion: '什么是YVP？',
        answer: 'YVP是一种积分，可用于在竞猜奖池中抽取盲盒，也可在活动中兑换奖品。',
      },
      {
        quastion: '如何获得YVP？',
        answer: '在竞猜中每交易1 USDT即可获得0.1 YVP，无论输赢。',
      },
      {
        quastion: 'YVP可以提现吗？',
        answer: '不可以，YVP不能提现。',
      },
      {
        quastion: 'YVP会过期吗？',
        answer: '不会，YVP没有有效期限制。',
      },
      {
        quastion: '在哪里查看YVP余额？',
        answer: '您可以在 资产 > 现货 中查看余额，在 资产 > 现货 > 历史 > 竞猜 中查看记录。',
      },
      {
        quastion: '在哪里了解更多关于YVP的信息？',
        answer: '请前往竞猜奖池页面了解详情。',
      },
      {
        quastion: '什么是yvUSD？',
        answer:
          'yvUSD是Yavro发行的补偿币，用于抵扣合约交易的亏损。yvUSD与USDT按1:1抵扣，1 yvUSD可抵扣1 USDT的亏损。',
      },
      {
        quastion: '如何使用yvUSD？',
        answer:
          '请联系在线客服，并告知需要补偿的订单。审核通过后，系统会扣除相应的yvUSD，并向您的账户发放等额的USDT。',
      },
      {
        quastion: '什么时候可以申请补偿？',
        answer: '领取奖励之后才可以申请。每笔订单只能申请一次，最多补偿该笔交易亏损的50%。',
      },
      {
        quastion: 'yvUSD可以提现吗？',
        answer: '不可以，yvUSD不能提现。',
      },
      {
        quastion: 'yvUSD会过期吗？',
        answer:
          '会。yvUSD自到账之日起90天内有效，过期后由系统自动扣除。如果您在不同时间获得多笔yvUSD，最早到账的会最先扣除。',
      },
      {
        quastion: '在哪里查看yvUSD余额？',
        answer: '您可以在 资产 > 现货 中查看余额，在 资产 > 现货 > 历史 > 现货 中查看记录。',
      },
    ],
  },
  rule: {
    title: '活动规则',
    content: [
      '1. 每位用户的每项新手任务只能完成一次。',
      '2. 领取奖励后，如奖励未自动到账，请联系在线客服。',
      '3. 主办方保留执行、修改、解释及终止本活动的权利。',
    ],
  },
  advancedTask: {
    participate: '参与活动',
  },
  newUserTask: [
    '完成身份认证',
    '绑定手机号和邮箱',
    '钱包充值 ≥ 5 USDT',
    '完成1笔竞猜交易',
    '完成1笔逐仓合约交易',
    '完成1笔全仓合约交易',
  ],
}
