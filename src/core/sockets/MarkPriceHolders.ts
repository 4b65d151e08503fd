/** Who needs which contracts' mark prices. A contract is let go when nobody needs it any more. */
export class MarkPriceHolders {
  private readonly codesByKey = new Map<string, Set<string>>()

  get codes(): string[] {
    return [...new Set([...this.codesByKey.values()].flatMap((codes) => [...codes]))]
  }

  /** Answers the codes that nobody held before. */
  take(key: string, codes: string[]): string[] {
    const before = this.codes
    const own = this.codesByKey.get(key) ?? new Set()
    for (const code of codes) own.add(code)
    this.codesByKey.set(key, own)
    return this.codes.filter((code) => !before.includes(code))
  }

  /** Answers the codes that nobody holds now. */
  release(key: string, codes: string[]): string[] {
    const before = this.codes
    const own = this.codesByKey.get(key)
    for (const code of codes) own?.delete(code)
    if (own?.size === 0) this.codesByKey.delete(key)
    const after = this.codes
    return before.filter((code) => !after.includes(code))
  }

  releaseAll(): string[] {
    const held = this.codes
    this.codesByKey.clear()
    return held
  }
}
