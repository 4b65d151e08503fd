/** Whether a version such as "2.3.9" comes before another. Throws where the two can't be compared. */
export function isOlder(installed: string, announced: string): boolean {
  const [own, other] = [installed.split('.'), announced.split('.')]
  for (const at of [0, 1, 2]) {
    const [mine, theirs] = [own[at], other[at]]
    if (mine === undefined || !/^\d+$/.test(theirs ?? '')) throw new Error('Versions that cannot be compared')
    const difference = (Number(mine) || 0) - Number(theirs)
    if (difference) return difference < 0
  }
  return false
}
