import { random } from '../../random'

export type Stake = { amount: number; buy: boolean; digits: string[] }

const stakes = [1, 2, 5, 5, 10, 10, 10, 20, 25, 50, 50, 100, 200]
const digitBets = ['13579', '24680', '7', '038', '26']
/** The shortest and the longest wait between two bets on a product, in milliseconds. */
const [shortestWait, longestWait] = [5000, 22000]

/** The other players of the game. They have no accounts: only their bets are seen. */
export class Crowd {
  private readonly random = random(7)
  private readonly nextBets = new Map<string, number>()

  /** A random bet on a product at this moment, or none. */
  betOn(code: string, interval: number, now: number): (Stake & { uid: string }) | undefined {
    const product = `${code}_${interval}`
    if (now < (this.nextBets.get(product) ?? 0)) return undefined
    this.nextBets.set(product, now + shortestWait + this.random() * (longestWait - shortestWait))
    const namesDigits = code === 'BTCUSDT' && this.random() < 0.25
    return {
      uid: `${this.threeDigits()}***${this.threeDigits()}`,
      amount: this.oneOf(stakes),
      buy: this.random() < 0.5,
      digits: namesDigits ? [...this.oneOf(digitBets)] : [],
    }
  }

  private oneOf<Choice>(choices: Choice[]) {
    return choices[Math.floor(this.random() * choices.length)]!
  }

  private threeDigits() {
    return 100 + Math.floor(this.random() * 900)
  }
}
