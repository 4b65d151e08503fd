/** Items published between two loads push older rows onto the next page, where they appear again. */
export const uniqueById = <Row extends { id: number | string }>(rows: Row[] = []) => [
  ...new Map(rows.map((row) => [row.id, row])).values(),
]
