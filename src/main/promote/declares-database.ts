/** Whether a declaration gives the app its database, as Korvel writes it. */
export function declaresDatabase(declaration: string): boolean {
  const code = declaration.replace(/\/\*.*?(?:\*\/|$)|\/\/[^\n]*/gs, "");
  return (
    /\bpostgres\s*\(\s*`postgres-\$\{\s*ctx\.environment\s*\}`\s*\)/.test(code) &&
    /\bDATABASE_URL\s*:\s*db\.env\.DATABASE_URL\b/.test(code) &&
    /\bpreDeploy\s*:/.test(code)
  );
}
