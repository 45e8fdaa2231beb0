import type { Row } from "../../../shared/contract/tables";

/** Makes a row of the values under each name. Of two columns with one name, as joins give, both stay. */
export function rowMaker(names: readonly string[]): (values: readonly unknown[]) => Row {
  const distinct = new Set<string>();
  for (const name of names) {
    let free = name;
    for (let count = 2; distinct.has(free); count++) free = `${name} (${count})`;
    distinct.add(free);
  }
  const columns = [...distinct];
  // An assignment would lose a column named "__proto__".
  return (values) => Object.fromEntries(columns.map((column, index) => [column, values[index]]));
}
