export const userAgreement = `
Service Agreement
Please read these terms carefully before you register on the Yavro Platform (the "Platform"). By registering, you accept the services of the Platform and all the terms of this agreement. If you do not accept them, please stop registering or using the services at once.

Special Reminder
Trading digital currency is extremely risky. The market for digital currency is new and unconfirmed, and it may not grow. Digital currency is used mainly by speculators and comparatively little in shops and trade. Its price is therefore volatile. Unlike the Chinese stock market, it has no daily limit, and it is traded 24 hours a day. Because the holdings are concentrated, dealers can control the price, which may rise several times or fall by half within a day. You must control your risks, judge for yourself what an investment in digital currency is worth, and bear the risk of losing all of your investment. If laws or regulations suspend or prohibit the trading of digital currency, you bear the losses that follow.

Chapter I Definitions
1.1 Digital currency: a medium of exchange that is secured by cryptography and has no central issuer, such as BTC, LTC and ETH.

1.2 User: a person who has registered on the Platform and uses its services under this agreement.

1.3 User registration: the process in which a person fills in the information that the Platform asks for, confirms this agreement and receives an account.

1.4 Recharge: the payment of funds into the account on the Platform in advance, for use in trading.

1.5 Handling fee: the service fee that the Platform charges when a trade is concluded.

Chapter II Signing and Amendment of the Agreement
2.1 To register on the Platform, you must meet the following conditions:

2.1.2 You are a natural person with full civil capacity under the laws of the People's Republic of China.

2.1.3 You hold a personal debit card account at a commercial bank in mainland China.

If you do not meet these conditions, the Platform may suspend or end your qualification as a user at any time. Before you trade, you must verify your real name with your ID number.

2.2 This agreement must be lawful in the country or region where you live or work; please make sure that it is. You judge for yourself whether your counterparties are suitable and able to keep their side of a trade.

2.3 When you complete your registration or use the services of the Platform in any other way, you accept this agreement and all the rules that the Platform has published or will publish. These rules form part of this agreement and have the same legal effect. You also undertake to obey the laws and regulations of China.

2.4 The Platform may change this agreement and its rules when it needs to, without giving you separate notice. If you continue to use the services after a change, you accept the changed terms. If you disagree with a change, you must stop using the services.

Chapter III Content of the Services
3.1 The Platform provides a service for online trading. It does not take part in trades itself as a buyer or a seller. The service includes the following:

3.1.1 You may view the market data of digital currencies in real time and submit orders for trades.

3.1.2 You may view your account on the Platform and use the functions that the Platform provides for it.

3.1.3 You may take part in the activities that the Platform organises, under the rules of each activity.

3.2 The Platform may change the content of its services at any time, and it is not liable to you or to any third party for such changes.

3.3 You provide the equipment that you need to use the services, such as a phone, a computer and a connection to the Internet, and you bear its cost, including charges for telephone and data.

3.4 The Platform may stop or limit functions of its services.

3.5 The Platform may change its functions or add new ones. If you continue to use the services after a function has been stopped, limited, changed or added, you accept this.

3.6 When you confirm the state of a transaction on the Platform, you authorise the Platform to perform the operations that belong to that state for you. These include freezing funds, paying, receiving payments and concluding contracts.

3.7 You must update and confirm the states of your transactions in time. You bear the losses that follow if you do not.

3.8 The Platform may collect, analyse and use information about you. This includes personal and non-personal information and your records from other platforms. The Platform may use it for commercial purposes and without paying you.

3.9 You can view the information that you have given to the Platform and correct it. You are responsible for keeping it true, complete and up to date.

3.10 You may stop using the services at any time. The consents that you gave before remain in force, and the Platform may stop providing services to you.

Chapter IV Transaction Management and Fees
4.1 You confirm and sign agreements through the Platform yourself, or through an agent whom you have duly authorised. What your agent does on the Platform counts as done by you.

4.2 The Platform charges service fees or management fees as its published rules say. It may change the kinds and the amounts of these fees and publishes the changes.

Chapter V Fund Management
5.1 The Platform, or institutions that it entrusts, provide you with services for your funds: recharge, withdrawal, collection, payment and inquiry.

5.2 When you use these services, you understand and accept the following:

(a) The Platform does not promise when funds will arrive, since payment institutions may work only on working days. It is not liable for losses of interest or in currency value that follow from this.

(b) Your instructions cannot be revoked. The fees of payment institutions are a matter between you and them.

5.3 Your funds must come from legal sources. If judicial or administrative authorities ask for it, the Platform assists them in inquiring into, freezing or deducting the funds in your account.

5.4 The Platform may set limits on the amount and the number of your trades, and it may change these limits.

5.5 If the Platform makes an error in processing your funds, it corrects the error after it has been noticed or reported. If you received too little, the Platform credits the shortfall to your account. If you received too much, you must return the overpayment, and the Platform may act as follows:

(1) notify you to return the overpayment within a given time;

(2) deduct the overpayment from your account on the Platform or from the bank account bound to it;

(3) take other reasonable measures to recover the overpayment.

No interest is paid on such amounts, and the Platform is not liable for losses caused by the error, unless it acted with malice.

5.6 Third parties that take part in these services, such as banks and payment institutions, answer for their own services. You answer for losses that you cause yourself.

Chapter VI Electronic Contracts
6.1 Agreements on the Platform are concluded as electronic contracts, which have the same legal effect as contracts on paper. A contract that is signed from your account binds you. You must keep the password of your account safe, and you cannot deny a contract on the grounds that your account information was wrong, was known to others or was used by them.

6.2 Nobody may change a signed contract without authorisation. The Platform keeps the contracts and verifies them. If there is a dispute about the content of a contract, the record kept by the Platform prevails.

Chapter VII Change, Interruption or Termination of Services
7.1 The Platform may change, interrupt or end some or all of its services at any time, with or without notice, and it is not liable to you or to any third party for doing so.

7.2 The Platform may interrupt its services for maintenance or upgrades. It will try to give you notice beforehand but is not obliged to.

7.3 The Platform may suspend or end your account if you violate this agreement, commit fraud or harm the Platform, its users or others.

7.4 You must protect your own data and assets. Please keep copies of the information you need in case a service is changed, interrupted or ended.

Chapter VIII Intellectual Property
8.1 The trademarks, logos, software and content of the Platform belong to the Platform. You may not reproduce, change, publish or distribute them without its authorisation.

8.2 You keep the rights to the content that you submit to the Platform. You grant the Platform a non-exclusive, worldwide, royalty-free licence to use, reproduce and display this content.

Chapter IX Limitation of Liability
9.1 The Platform is not liable for direct, indirect, incidental, special or consequential damages that arise from your use of its services or from your being unable to use them.

9.2 The Platform is not liable for losses caused by the volatility of prices or by other factors outside its control.

9.3 You indemnify the Platform, its affiliates and its partners against all claims, losses and legal fees that arise from your use of the services.

Chapter X Governing Law and Dispute Resolution
10.1 If any provision of this agreement is found to be invalid or cannot be enforced, the other provisions remain in force.

By continuing to use the services of the Platform, you confirm that you have read, understood and accepted this agreement. The Platform may update this agreement from time to time, so please review it regularly.
`
