/**
 * Brazilian Portuguese texts for the rewards centre: daily check-in, tasks, FAQ and rules. status
 * is keyed by '-1', '0' and '1' for start, claim and done. newUserTask is a plain array in the
 * same order as the Chinese one, and an entry has only its position to identify it, so keep both
 * orders equal. FAQ entries use the key quastion in both languages; renaming it means changing the
 * dictionaries and their readers together. Figures are fixed text: at 0.1 YVP per 1 USDT, the FAQ
 * promises 20 YVP for trading 200 USDT.
 */
export const rewardHub = {
  header: 'Centro de recompensa',
  checkIn: {
    title: 'Faça check-in diário para receber bônus',
    subtitle: 'O bônus pode ser usado para abater taxas de negociação.',
    button: 'Check-in',
    alreadyButton: 'Check-in feito',
  },
  getBonus: {
    title: 'Você recebeu um bônus no valor de',
    confirm: 'Ok',
  },
  title: 'Inicie sua jornada cripto',
  subtitle: 'Tarefas pequenas, grandes recompensas',
  unlockedreward: 'Recompensas desbloqueadas',
  newUserTaskTab: 'Novas tarefas de usuário',
  advancedTaskTab: 'Tarefas Avançadas',
  taskType: 'Bônus · Derivativos',
  randomPrize: 'Brinde',
  status: {
    '-1': 'Comece Agora',
    '0': 'Reivindicar',
    '1': 'Concluído',
  },
  newUserTask: [
    'Verificação completa de identidade',
    'Vincule seu número de telefone e e-mail',
    'Depósito ≥ 5 USDT',
    'Complete 1 negociação flarion',
    'Concluir 1 negociação com margem isolada',
    'Concluir 1 negociação de margem cruzada',
  ],
  faq: {
    title: 'Perguntas frequentes',
    content: [
      {
        quastion: 'O que é o bônus de negociação?',
        answer: 'O bônus de negociação abate 50% das suas taxas de negociação com margem.',
      },
      {
        quastion: 'Como funciona o bônus de negociação?',
        answer:
          'As taxas de negociação são descontadas primeiro do bônus. O que o bônus não cobrir é descontado do saldo da sua conta.',
      },
      {
        quastion: 'Posso sacar o bônus de negociação?',
        answer: 'Não, o bônus de negociação não pode ser sacado.',
      },
      {
        quastion: 'O bônus de negociação expira?',
        answer: 'Não, o bônus de negociação não expira.',
      },
      {
        quastion: 'Onde vejo o saldo do meu bônus?',
        answer: 'Você pode vê-lo em Ativos > Margem > Bônus.',
      },
      {
        quastion: 'O que é YVP?',
        answer:
          'YVP são pontos. Você pode usá-los para abrir caixas misteriosas no fundo de prêmios do Flarion ou trocá-los por recompensas em nossas atividades.',
      },
      {
        quastion: 'Como ganho YVP?',
        answer: 'Você ganha 0,1 YVP a cada 1 USDT negociado no Flarion, com lucro ou prejuízo.',
      },
      {
        quastion: 'Posso sacar YVP?',
        answer: 'Não, os YVP não podem ser sacados.',
      },
      {
        quastion: 'Os YVP expiram?',
        answer: 'Não, os YVP não expiram.',
      },
      {
        quastion: 'Onde vejo o meu saldo de YVP?',
        answer:
          'Você pode ver o saldo em Ativos > Spot. O histórico está em Ativos > Spot > Histórico > Flarion.',
      },
      {
        quastion: 'Onde posso saber mais sobre YVP?',
        answer: 'Visite a página do fundo de prêmios do Flarion.',
      },
      {
        quastion: 'O que é yvUSD?',
        answer:
          'yvUSD é uma moeda compensatória emitida pela Yavro. Ela compensa perdas em negociações com margem na proporção de 1:1 com USDT: 1 yvUSD compensa uma perda de 1 USDT.',
      },
      {
        quastion: 'Como uso yvUSD?',
        answer:
          'Informe ao atendimento ao cliente a ordem que você deseja compensar. Após a aprovação, o yvUSD é descontado da sua conta e o mesmo valor em USDT é creditado.',
      },
      {
        quastion: 'Quando posso pedir a compensação?',
        answer:
          'Somente depois de receber a recompensa. Cada ordem aceita um único pedido, e no máximo 50% da perda é compensada.',
      },
      {
        quastion: 'Posso sacar yvUSD?',
        answer: 'Não, o yvUSD não pode ser sacado.',
      },
      {
        quastion: 'O yvUSD expira?',
        answer:
          'Sim. O yvUSD é válido por 90 dias a partir do recebimento; depois expira e é descontado automaticamente. Se você recebeu vários valores em datas diferentes, o mais antigo é descontado primeiro.',
      },
      {
        quastion: 'Onde vejo o meu saldo de yvUSD?',
        answer:
          'Você pode ver o saldo em Ativos > Spot. O histórico está em Ativos > Spot > Histórico > Spot.',
      },
    ],
  },
  rule: {
    title: 'Regras e Termos',
    content: [
      '1. Cada usuário pode concluir cada tarefa de novo usuário apenas uma vez.',
      '2. Se uma recompensa não for creditada após ser reivindicada, entre em contato com o atendimento ao cliente.',
      '3. A Yavro reserva-se o direito de executar, alterar, interpretar e encerrar este evento.',
    ],
  },
  advancedTask: {
    participate: 'Participar',
  },
}
