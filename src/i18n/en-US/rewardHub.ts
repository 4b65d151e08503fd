export const rewardHub = {
  header: 'Reward Hub',
  checkIn: {
    title: 'Check in daily to receive bonus',
    subtitle: 'Bonus can be use to offset trading fees.',
    button: 'Check In',
    alreadyButton: 'Checked in',
  },
  getBonus: {
    title: "You've gotten bonus worth",
    confirm: 'Ok',
  },
  title: 'Kick start your crypto journey',
  subtitle: 'Small tasks, big rewards',
  unlockedreward: 'Unlocked Rewards',
  newUserTaskTab: 'New User Tasks',
  advancedTaskTab: 'Advanced Tasks',
  taskType: 'Bonus · Derivatives',
  randomPrize: 'Surprise Reward',
  status: {
    '-1': 'Get Started',
    '0': 'Claim',
    '1': 'Completed',
  },
  newUserTask: [
    'Complete Identity Verification',
    'Bind your Phone Number & Email',
    'Deposit ≥ 5 USDT',
    'Complete 1 Flarion Trade',
    'Complete 1 Isolated Margin Trade',
    'Complete 1 Cross Margin Trade',
  ],
  faq: {
    title: 'Frequently Asked Questions',
    content: [
      {
        quastion: 'What is the trading bonus?',
        answer: 'The trading bonus offsets 50% of your margin trading fees.',
      },
      {
        quastion: 'How does the trading bonus work?',
        answer:
          'When you pay a trading fee, it is taken from your bonus first. Whatever the bonus does not cover is taken from your account balance.',
      },
      {
        quastion: 'Can I withdraw the trading bonus?',
        answer: 'No, the trading bonus cannot be withdrawn.',
      },
      {
        quastion: 'Does the trading bonus expire?',
        answer: 'No, the trading bonus does not expire.',
      },
      {
        quastion: 'Where can I see my bonus balance?',
        answer: 'You can see it under Assets > Margin > Bonus.',
      },
      {
        quastion: 'What is YVP?',
        answer:
          'YVP are points. You can use them to draw mystery boxes in the Flarion prize pool, or exchange them for rewards in activities.',
      },
      {
        quastion: 'How do I earn YVP?',
        answer:
          'You earn 0.1 YVP for every 1 USDT you trade in the Flarion game, whether the trade wins or loses.',
      },
      {
        quastion: 'Can I withdraw YVP?',
        answer: 'No, YVP cannot be withdrawn.',
      },
      {
        quastion: 'Does YVP expire?',
        answer: 'No, YVP does not expire.',
      },
      {
        quastion: 'Where can I see my YVP balance?',
        answer:
          'You can see your balance under Assets > Spot. Its history is under Assets > Spot > History > Flarion.',
      },
      {
        quastion: 'Where can I learn more about YVP?',
        answer: 'Please visit the Flarion prize pool page.',
      },
      {
        quastion: 'What is yvUSD?',
        answer:
          "yvUSD is a 'compensatory crypto' issued by Yavro. It offsets losses from margin trading at 1:1 with USDT: 1 yvUSD offsets a loss of 1 USDT.",
      },
      {
        quastion: 'How do I use yvUSD?',
        answer:
          'Tell customer service which order you would like to be compensated for. Once your request is approved, the yvUSD is taken from your account and the same amount of USDT is credited to it.',
      },
      {
        quastion: 'When can I ask for compensation?',
        answer:
          'Only after you have received the reward. You can apply once for each order, and at most 50% of the trading loss is compensated.',
      },
      {
        quastion: 'Can I withdraw yvUSD?',
        answer: 'No, yvUSD cannot be withdrawn.',
      },
      {
        quastion: 'Does yvUSD expire?',
        answer:
          'Yes. yvUSD is valid for 90 days from the day you receive it, then it expires and is deducted automatically. If you received several amounts at different times, the earliest is deducted first.',
      },
      {
        quastion: 'Where can I see my yvUSD balance?',
        answer:
          'You can see your balance under Assets > Spot. Its history is under Assets > Spot > History > Spot.',
      },
    ],
  },
  rule: {
    title: 'Rules and Terms',
    content: [
      '1. Each user can complete each new-user task only once.',
      '2. If a reward is not credited automatically after you claim it, please contact customer service.',
      '3. Yavro reserves the right to execute, amend, interpret and terminate this event.',
    ],
  },
  advancedTask: {
    participate: 'Participate',
  },
}
