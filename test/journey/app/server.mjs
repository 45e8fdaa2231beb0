/*
 * Serves one page with the list of customers: a POST stores a name through add, and other requests
 * read the rows in the order they were added and put them into page.html.
 */
import { randomUUID } from "node:crypto";
import { readFileSync } from "node:fs";
import { createServer } from "node:http";
import { text } from "node:stream/consumers";
import { db } from "./db.mjs";

const { PORT } = process.env;

createServer(async (request, response) => {
  if (request.method === "POST") {
    await add(new URLSearchParams(await text(request)).get("name"));
    response.writeHead(303, { location: "/" }).end();
    return;
  }
  const customers = await db.selectFrom("customers").select("name").orderBy("created_at").execute();
  const list = customers.map(({ name }) => `<li>${name.replaceAll("<", "&lt;")}</li>`).join("");
  response.setHeader("content-type", "text/html; charset=utf-8");
  // Given as a function, the list goes in as it is; in a plain string, "$&" within a name would be
  // replaced.
  response.end(readFileSync("page.html", "utf8").replace("{customers}", () => list));
}).listen(PORT, () => console.log(`http://localhost:${PORT}`));

async function add(name) {
  const now = new Date().toISOString();
  const customer = { id: randomUUID(), name, created_at: now, updated_at: now };
  await db.insertInto("customers").values(customer).execute();
}
