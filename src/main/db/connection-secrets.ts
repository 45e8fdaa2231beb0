import { percentDecoded } from "./percent-decoded";

const REMOVED = "[removed]";

/** An address's password in each form in which it may be met. */
export function passwordsIn({ password, searchParams }: URL): string[] {
  const forms = [password, percentDecoded(password), searchParams.get("password")];
  return forms.filter((form): form is string => Boolean(form));
}

/** What must not stand in a driver's words. */
export function secretsOf(connectionString: string): string[] {
  const isAddress = URL.canParse(connectionString);
  return [connectionString, ...(isAddress ? passwordsIn(new URL(connectionString)) : [])];
}

/** Undefined when a secret still shows, as one does that is part of the replacement. */
export function scrub(text: string, secrets: readonly string[]): string | undefined {
  const scrubbed = secrets.reduce((rest, secret) => rest.replaceAll(secret, REMOVED), text);
  return secrets.some((secret) => scrubbed.includes(secret)) ? undefined : scrubbed;
}
