export const riskWarning = `
Risk Disclosure

Please review the following list of risks before you trade.

This disclosure informs you of risks in trading that may cause you losses. It is not a complete list: it cannot name every risk or every factor that bears on your trading.

Special reminder:

The trading that the Platform offers is leveraged trading. With a small amount of capital you can gain more, but your losses are magnified just as much.

You do not hold any coins on the Platform. You place orders with the Platform and pay a security deposit and fees. The Platform trades on the large digital-currency exchanges. Profits go to you, losses are borne by your deposit, and the Platform earns only its fees.

Orders on the Platform are like futures trading: if the market moves against the direction you chose, your loss may be large. This mode of trading does not suit every investor. If you trade on the Platform, you accept this mode and its risks.

1. Use of Leverage

Leverage magnifies small changes in price. If the market moves against you, you are likely to make a loss, and you alone bear this risk. Below 20 times leverage, a position must be held for more than 3 minutes before you close it. Above 20 times leverage, it must be held for more than 15 minutes. Automatic closing is excepted; a take-profit or stop-loss that you set by hand is not included.

2. Instability of Financial Instruments

The quotations of financial instruments can change sharply within a single day. Your trading therefore carries a high risk of loss as well as a chance of profit.

3. Technical Risks

3.1. The Platform is not responsible for losses caused by failures of your electronic, communication or information systems.

3.2. When you trade through the app, you bear the risks of operating it, which may come from the following causes:

Your device, software or connection is faulty.

You have not updated the app in time.

You have not followed the instructions for using the app.

The Platform takes no responsibility and pays no compensation for mistakes made while operating the app.

4. Market Risk

When the market is abnormal, your orders may take longer to process.

5. Risks Related to Government Laws

If you trade where such trading is restricted or prohibited, you alone are responsible for doing so.

6. Risks Related to Transaction Evaluation

6.1. Your instructions go to the server and are run in the order in which they arrive. You may be unable to withdraw an order that is already being executed.

6.2. Closing the app does not cancel an order that you have submitted.

6.3. Only the quotations of the server are authoritative. If the quotations in your app differ from them, those of the server hold.

7. Force Majeure Event

The Platform is not liable for the results of events beyond the will and control of both parties. Such events include natural disasters, fires, accidents, failures of public facilities, DDoS attacks, riots, military operations, terrorist attacks, civil unrest, strikes and acts of government supervision.

8. Special Reminder

New or changed laws may suspend or prohibit the trading of digital assets at any time. Trading digital assets is very risky and is not for most people. You may lose part or all of your investment, so the amount you invest should match the loss that you can bear. If you are in doubt, please consult a financial adviser. Besides the risks named above, there are risks that nobody can foresee. Please consider carefully before you decide to trade. The Platform is not liable for any loss that comes from your trading decisions.

[Risk-Control Monitoring Rules of the Platform]

The trading of digital assets is a high-risk product. To keep trading on the Platform fair and safe, the Platform runs a risk-control system. Please act with care, and note the following rules:

1. Opening and closing many orders within 3 minutes counts as malicious brushing. Orders in that period are not completed, and you bear the consequences.

2. The reference information on the Platform, such as index analysis, news, strategies and the opinions of analysts, is not investment advice.

3. When the market moves in one direction only or changes sharply, some orders may not be filled, or may open at a price away from the market price.

4. You bear the losses that follow if you disclose your password, operate the app wrongly or make a wrong decision.

The risk-control team of the Platform thanks you for your support.


\x20\x20
`
