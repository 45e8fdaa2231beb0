const TEXT_OR_NUMBER = /"[^"\\]*(?:\\.[^"\\]*)*(?:"|\\?$)|-?\d[\d.eE+-]*/gs;

/** Whether some number in this JSON is another one once JavaScript has read it. */
export function losesNumbers(json: string): boolean {
  return (json.match(TEXT_OR_NUMBER) ?? []).some(
    (piece) => !piece.startsWith('"') && !isKept(piece),
  );
}

function isKept(number: string): boolean {
  const shortest = number.includes(".") ? number.replace(/\.?(?<!0)0+$/, "") : number;
  return String(Number(number)) === shortest;
}
