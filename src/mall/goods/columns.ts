/** Two columns: each row goes into the one that is shorter so far, the left one when they are equal. */
export function toColumns<Row>(rows: Row[], heightOf: (row: Row) => number) {
  const [left, right] = [0, 1].map(() => ({ rows: new Array<Row>(), height: 0 }))
  for (const row of rows) {
    const shorter = right.height < left.height ? right : left
    shorter.rows.push(row)
    shorter.height += heightOf(row)
  }
  return [left.rows, right.rows]
}
