/** Tracks who needs which contracts' mark prices. A contract is released with its last holder. */
export class MarkPriceHolders {
  private readonly codesByKey = new Map<string, Set<string>>()

  get codes(): string[] {
    return [...new Set([...this.codesByKey.values()].flatMap((codes) => [...codes]))]
  }

  /** Returns the codes that had no holder before. */
  take(key: string, codes: string[]): string[] {
    const before = this.codes
    const own = this.codesByKey.get(key) ?? new Set()
    for (const code of codes) own.add(code)
    this.codesByKey.set(key, own)
    return this.codes.filter((code) => !before.includes(code))
  }

  /** Returns the codes that have no holder left. */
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
