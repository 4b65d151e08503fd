/**
 * English texts for the earn products, from the list to the agreement. `baseRules` and `items` are
 * read as whole lists, whose lengths of 3 and 10 the dictionary test pins. An agreement item has
 * either a `text` or a `list`, and a list entry may lack a `label`. The agreement's `header`,
 * `items` and `footer` may stay in English in other languages, but its `title` needs a
 * translation. The sums in the third rule belong together: 1000 × 6% / 365 is about 0.164 and 1000
 * × 3% / 365 about 0.082, so a changed rate must be changed in the title and in both lines.
 */
export const earn = {
  list: {
    title: 'Earn',
    expoloreProductText: 'Expolore Product',
    type: {
      flexible: 'Flexible',
      fixed: 'Fixed',
    },
    sort: {
      name: 'Name',
      apr: 'Est. APR',
    },
    bonus: 'Bonus',
  },
  detail: {
    pastHoursApr: 'Past hours APR',
    term: 'Term',
    amount: 'Amount',
    max: 'Max',
    min: 'Min {{amount}}',
    availableBalance: 'Available balance',
    rule: {
      title: 'Rules',
      first: 'First {{amount}} {{currency}} for {{period}} days',
      after: 'After the first {{maxAmount}} {{currency}}',
      description:
        "You've subscribed to {{historyPurchasedAmount}} {{currency}}. You can still enjoy a bonus of up to {{remainBonus}} {{currency}}.",
    },
    schedule: {
      title: 'Schedule',
      subscription: 'Subscription time',
      interestAccrual: 'Interest accrual time',
      interestPayment: 'Interest payment time',
    },
    agree: 'I have read and agree to',
    agreement: 'Earn Product Agreement.',
    subscribe: 'Subscribe',
  },
  ruleBottomSheet: {
    baseRules: [
      {
        title: 'How is interest calculated?',
      },
      {
        title: 'Interest is calculated based on two different rates:',
        list: [
          'For the first X USDT, it will be interest rate (Y APR).',
          'Any amount beyond X USDT earns interest at the original rate (Z APR).',
        ],
      },
      {
        title:
          'Suppose X = 1,000 USDT, Y = 6%, Z = 3% and your total subscription is $2000. The interest is calculated as follows:',
        list: [
          'Daily interest on the first 1000 USDT: 1000 × 6% / 365',
          'Daily interest on the amount beyond 1000 USDT: (2000 - 1000) × 3% / 365',
        ],
      },
    ],
    note: 'Note: The Annual Percentage Rate (APR) is subject to change at any time. The actual interest paid will be based on the APR applicable at the time of calculation.',
    redemption: {
      title: 'Redemption Process',
      list: [
        'Upon the successful processing of your redemption request, your earned interest will be credited back to your Earn Wallet immediately.',
        'Please allow some time for processing, which may depend on market conditions and your redemption request.',
      ],
    },
    importantNotes: {
      title: 'Important Notes',
      list: [
        'The amount displayed in your Earn Wallet will be rounded to two decimal places for display purposes.',
        "The interest is calculated on a daily basis but may be credited to your Earn Wallet periodically as per the platform's terms.",
        'Please be aware that the interest rate can fluctuate and the APR is not guaranteed',
      ],
    },
  },
  addFundsSheet: {
    title: 'Add Funds',
    depositCrypto: 'Deposit Crypto',
    depositCryptoDescription: 'Send crypto to your Yavro Acount.',
    transfer: 'Transfer',
    transferDescription: 'Send crypto to your Yavro Acount.',
    buyCrypto: 'Buy Crypto',
    buyCryptoDescription: 'Embrace the variety of payment methods',
  },
  agreement: {
    title: 'Earn Agreement',
    header: {
      title: 'Earn Product Agreement',
      content:
        'This agreement ("Agreement") governs the use of the earn product services ("Investment Services") provided by Yavro. Users who take part in the Investment Services ("Users") acknowledge and accept the terms below.',
    },
    items: [
      {
        title: 'Definitions',
        list: [
          {
            label: 'Principal',
            text: 'The assets that a User deposits into the Investment Services.',
          },
          {
            label: 'Returns',
            text: 'The interest, rewards or other benefits that a User earns through the Investment Services.',
          },
          {
            label: 'Redemption',
            text: "A User's withdrawal of assets from the Investment Services at the end of the investment period.",
          },
        ],
      },
      {
        title: 'Overview of the Investment Services',
        text: 'The platform lets Users grow idle digital assets by taking part in activities related to the platform, such as leveraged cryptocurrency borrowing and other financial services that the platform deems appropriate.',
      },
      {
        title: 'User Authorisation and Use of Assets',
        list: [
          {
            text: 'Users unconditionally authorise the platform to allocate and distribute interest or rewards according to its rules.',
          },
          {
            text: 'The platform keeps full discretion over how the funds are managed, distributed and used within activities related to the platform.',
          },
        ],
      },
      {
        title: 'Subscription and Redemption',
        list: [
          {
            label: 'Subscription',
            text: 'Users may subscribe to the Investment Services within the minimum and maximum limits that the platform sets.',
          },
          {
            label: 'Flexible-term investments',
            text: 'Users may redeem their assets at any time, subject to restrictions or processing delays. The interest may be adjusted to the time of redemption.',
          },
          {
            label: 'Fixed-term investments',
            text: 'Users may not redeem their assets before the end of the agreed period. The assets stay locked until maturity.',
          },
          {
            label: 'Redemption',
            text: "Assets are redeemed at the end of the period (fixed term) or at any time (flexible term), following the platform's process and timeline.",
          },
        ],
      },
      {
        title: 'Interest Calculation and Distribution',
        list: [
          {
            label: 'Crediting',
            text: "Interest or rewards are credited to Users on the platform's schedule.",
          },
          {
            label: 'No guaranteed return',
            text: 'The platform does not guarantee a fixed return. Past performance does not indicate future results.',
          },
        ],
      },
      {
        title: 'Fees and Charges',
        list: [
          {
            text: 'The platform may charge fees on subscription, redemption or management.',
          },
          {
            text: 'The platform may change its fees at its discretion and will notify Users of such changes.',
          },
        ],
      },
      {
        title: 'Risks and Disclaimers',
        list: [
          {
            label: 'Market risks',
            text: 'The prices of digital assets are volatile, and Users may lose their principal.',
          },
          {
            label: 'Liquidity risks',
            text: 'Redemption may be delayed or restricted.',
          },
          {
            label: 'Regulatory risks',
            text: 'Changes in law may affect the availability or the legality of the Investment Services.',
          },
          {
            label: 'Force majeure',
            text: 'The platform is not liable for losses caused by unforeseen events, such as technical failures, cyberattacks, regulatory actions or economic crises.',
          },
        ],
      },
      {
        title: 'User Responsibilities and Representations',
        list: [
          {
            text: 'Users confirm that their assets come from legal sources and comply with the laws of their country.',
          },
          {
            text: 'Users confirm that their use of the Investment Services reflects their true investment intentions.',
          },
          {
            text: 'The platform may suspend or terminate accounts that it suspects of illegal or fraudulent activity.',
          },
        ],
      },
      {
        title: 'Platform Rights and Modifications',
        list: [
          {
            text: 'The platform may modify, suspend or terminate the Investment Services at any time.',
          },
          {
            text: 'The platform will notify Users of significant changes. Users who continue to use the Investment Services accept these changes.',
          },
        ],
      },
      {
        title: 'Amendments',
        list: [
          {
            text: 'The platform may update this Agreement at any time. Users should review it for updates.',
          },
          {
            text: 'Users who continue to use the Investment Services after an update accept the updated Agreement.',
          },
        ],
      },
    ],
    footer:
      'By using the Investment Services, Users confirm that they have read, understood and agreed to this Agreement.',
  },
}
