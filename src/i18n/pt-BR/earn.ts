/**
 * Brazilian Portuguese texts for a savings product: its list, detail page, rules sheet, ways to
 * add funds and agreement. Placeholders such as {{amount}} and {{remainBonus}} are filled in at
 * lookup, so their names must match the options passed there. baseRules and the list fields are
 * arrays, which i18next returns whole only with returnObjects. The first baseRules entry has no
 * list, so a reader must allow for that. The worked sum is plain text: 2000 USDT earns 1000 × 6% /
 * 365 plus 1000 × 3% / 365, about 0.247 USDT a day.
 */
export const earn = {
  list: {
    title: 'Earn',
    expoloreProductText: 'Explorar produtos',
    type: {
      flexible: 'Flexível',
      fixed: 'Fixo',
    },
    sort: {
      name: 'Nome',
      apr: 'APR est.',
    },
    bonus: 'Bônus',
  },
  detail: {
    pastHoursApr: 'APR das últimas horas',
    term: 'Prazo',
    amount: 'Quantidade',
    max: 'Máx.',
    min: 'Mín. {{amount}}',
    availableBalance: 'Saldo disponível',
    rule: {
      title: 'Regras',
      first: 'Primeiros {{amount}} {{currency}} por {{period}} dias',
      after: 'Acima de {{maxAmount}} {{currency}}',
      description:
        'Você já aplicou {{historyPurchasedAmount}} {{currency}}. A taxa bônus ainda vale para até {{remainBonus}} {{currency}}.',
    },
    schedule: {
      title: 'Cronograma',
      subscription: 'Aplicação',
      interestAccrual: 'Início dos juros',
      interestPayment: 'Pagamento dos juros',
    },
    agree: 'Li e aceito o',
    agreement: 'Contrato do Earn.',
    subscribe: 'Aplicar',
  },
  ruleBottomSheet: {
    baseRules: [
      {
        title: 'Como os juros são calculados?',
      },
      {
        title: 'Os juros são calculados com duas taxas:',
        list: [
          'Os primeiros X USDT rendem a APR bônus (Y).',
          'O que passar de X USDT rende a APR normal (Z).',
        ],
      },
      {
        title:
          'Suponha X = 1000 USDT, Y = 6%, Z = 3% e uma aplicação de 2000 USDT. Os juros são calculados assim:',
        list: [
          'Juros diários sobre os primeiros 1000 USDT: 1000 × 6% / 365',
          'Juros diários sobre o que passa de 1000 USDT: (2000 - 1000) × 3% / 365',
        ],
      },
    ],
    note: 'Observação: a taxa anual (APR) pode mudar a qualquer momento. Os juros pagos seguem a APR vigente no momento do cálculo.',
    redemption: {
      title: 'Como funciona o resgate',
      list: [
        'Assim que o resgate for processado, os juros ganhos são creditados na sua carteira Earn.',
        'O processamento pode levar algum tempo, conforme as condições do mercado e o seu pedido.',
      ],
    },
    importantNotes: {
      title: 'Informações importantes',
      list: [
        'O valor da carteira Earn é exibido com arredondamento para duas casas decimais.',
        'Os juros são calculados diariamente, mas podem ser creditados periodicamente, conforme os termos da plataforma.',
        'A taxa de juros pode variar, e a APR não é garantida.',
      ],
    },
  },
  addFundsSheet: {
    title: 'Adicionar fundos',
    depositCrypto: 'Depositar cripto',
    depositCryptoDescription: 'Envie cripto para a sua conta Yavro',
    transfer: 'Transferir',
    transferDescription: 'Transfira cripto de outras contas',
    buyCrypto: 'Comprar cripto',
    buyCryptoDescription: 'Escolha entre várias formas de pagamento',
  },
  agreement: {
    title: 'Contrato do Earn',
  },
}
