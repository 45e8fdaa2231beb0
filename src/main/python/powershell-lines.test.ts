/*
 * Checks the end of the PowerShell line, where the port is set before the command.
 */
import { expect, test } from "vitest";
import { pythonRunCommand } from "./powershell-lines";

/**
 * Kept apart because `${` would begin an interpolation in the template below.
 */
const brace = "{PORT:-8000}";

test.each([
  { web: "flask run -p $PORT", line: "; $PORT = $env:PORT; flask run -p $PORT" },
  {
    web: `uvicorn a:b --port $${brace}`,
    line: "; $PORT = if ($env:PORT) { $env:PORT } else { '8000' }; uvicorn a:b --port $PORT",
  },
])("$web runs on the port that it is given", ({ web, line }) => {
  expect(pythonRunCommand("C:\\shop\\.venv", web).endsWith(line)).toBe(true);
});
