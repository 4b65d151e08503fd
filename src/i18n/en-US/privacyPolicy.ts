export const privacyPolicy = `
Privacy Agreement and Disclaimer

The Yavro Platform (the "Platform") respects and protects the privacy of everyone who uses it. The Platform uses and discloses your personal information as this policy says, so that it can serve you better and more personally.

The products and services of the Platform include its web site and its app, its offline activities, and its data and information services.

When you agree to the service agreement of the Platform, you also agree to the whole of this policy, which is part of that agreement. The Platform may change this policy from time to time, so please reread it regularly.

1. Scope of Application

A) The information that you give when you register an account on the Platform.

B) The information that the Platform records automatically when you use its services or visit its web pages. This includes your IP address, the type and language of your browser, the date and time of your access, the characteristics of your software and hardware, and the pages that you request.

C) The personal data that the Platform lawfully obtains from its business partners.

This policy does not cover the following:

A) The search keywords that you enter on the Platform.

B) The information that you publish on the Platform yourself, such as posts in a forum.

C) Breaches of the law or of the rules of the Platform, and the measures that the Platform takes against them.

2. Use of Information

A) The Platform uses your personal information to send you information that may interest you. It may also share it with its partners so that they can send you their own offers. This needs your prior consent.

B) The Platform collects, sorts and handles your information properly. It may share it with partners for services that they offer jointly with the Platform, and it urges these partners to protect it.

3. Information Disclosure

The Platform discloses your personal information, in whole or in part, in the following cases:

A) You have given your prior consent.

B) The disclosure is needed to provide a product or service that you have requested.

C) The law, or an administrative or judicial body, requires it.

D) You break laws or regulations or the service agreement of the Platform, and the disclosure is needed for that reason.

E) You have filed a complaint about intellectual property, and the respondent asks for your information so that both sides can settle the dispute.

F) Other cases in which laws, regulations or the policies of the web site allow the disclosure.

4. Information Storage and Exchange

The information and data that the Platform collects about you are stored on the servers of the Platform or of its affiliates. They may be sent to, accessed, stored and shown outside the country or region where you live or where the Platform collected them.

5. Use of Cookies

A) Unless you refuse cookies, the Platform sets cookies on your device. They let you log in and use the services and functions of the Platform that depend on cookies, including promotions.

B) You may accept or refuse cookies. You can refuse them in the settings of your browser, but you may then be unable to log in or to use the services and functions that depend on them.

C) This policy also covers the information that the Platform obtains through its cookies.

6. Information Security

A) Your account has security protection, and your password is encrypted. Please keep your user name and password safe. The Platform takes measures so that your information is not lost, misused or altered, but please note that no measure on a network is perfect.

B) When you trade through the Platform, you may have to share personal details, such as your contact details or address, with your counterparty. Please guard these details and share them only when you need to. If your personal information leaks, above all your user name and password, contact customer service at once so that the Platform can act.

7. Protection of Personal Data

7.1 The Platform takes the following measures to protect your personal data:

7.1.1 Records that hold personal data are kept in a locked place.

7.1.2 Personal data on computers is stored on systems with strict access limits.

7.1.3 Only authorised staff have access to personal data, and they are bound by confidentiality rules.

7.1.4 Personal data is encrypted in transport, for example by secure socket layer.

7.1.5 A firewall stands before the web server and keeps out unauthorised access.

7.2 If you learn of any breach of security, please report it to the Platform at once.

7.3 Despite these measures, nobody can guarantee absolute safety over the Internet. The Platform does not guarantee that the information you send is safe at all times, and it is not liable for losses caused by unauthorised access to your personal data.

8. Disclaimer

8.1 The Platform is not responsible for any of the following losses, whatever their cause:

8.1.1 Loss of income.

8.1.2 Loss of trading profit, or loss from a contract.

8.1.3 Loss caused by an interruption of business.

8.1.4 Loss of currency savings that you expected.

8.1.5 Loss of information.

8.1.6 Loss of opportunity, goodwill or reputation.

8.1.7 Loss of or damage to data.

8.1.8 The cost of buying substitute products or services.

8.1.9 Any indirect, special or incidental loss, whether or not the Platform could have foreseen it.

8.2 The Platform is not liable for losses under any of the following circumstances:

8.2.1 The Platform has good grounds to believe that a transaction seriously breaks the law or a contract.

8.2.2 The Platform has good grounds to believe that your behaviour on the Platform is illegal or improper.

8.2.3 The losses are costs of data, information or transactions that you bought through the services of the Platform.

8.2.4 You misunderstood the services of the Platform.

8.2.5 Any other losses related to the services of the Platform that were not caused by the Platform.

8.3 The Platform is not liable for services that fail or are delayed because of maintenance, failures of network equipment or connections, failures of computers, communication or other systems, power failures, weather, accidents, labour disputes, riots, uprisings, fire, flood, storms, explosions, war, failures of banks or other partners, a collapse of the digital-asset market, acts of governments, orders of administrative or judicial bodies, other events of force majeure, or third parties.

8.4 The Platform does not guarantee that the information, programs and texts on it are free of viruses or other harmful components. If you download or use them, you do so at your own risk.

8.5 The Platform does not guarantee that the content, products or services of other parties to which it links are accurate, complete or reliable.

8.6 The Platform gives no express or implied warranty for its services, including their fitness, freedom from errors, accuracy, reliability and continuity. It gives no promise or guarantee about the market, the value or the price of digital assets either. You understand that the market for digital assets is unstable, that prices may fluctuate sharply or collapse at any time, and that you trade by your own choice and at your own risk.

8.7 The warranties and promises in this policy are the only ones that the Platform gives for the services it provides under this policy and the service agreement. They replace all others, whether written or spoken, express or implied.

8.8 The Platform keeps every right to limit or exclude its liability as far as the law allows, whether or not this policy names that right.

8.9 By registering on the Platform, you accept every operation done under the rules of this agreement, and you bear any risk that follows from it.

\x20\x20
`
