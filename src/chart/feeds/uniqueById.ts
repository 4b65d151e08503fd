/** What is published between two loads pushes older rows onto the next page, where they come a second time. */
export const uniqueById = <Row extends { id: number | string }>(rows: Row[] = []) => [
  ...new Map(rows.map((row) => [row.id, row])).values(),
]
