import { execFileSync } from "node:child_process";
import { mkdtempSync, readFileSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";

const OF_THIS_COMPUTER = ["-subj", "/CN=localhost", "-addext", "subjectAltName=DNS:localhost"];

/** Makes one for the stand-ins, which every process that starts from now on trusts. */
export function makeCertificate(): () => void {
  const folder = mkdtempSync(join(tmpdir(), "korvel-certificate-"));
  const cert = join(folder, "cert.pem");
  const key = join(folder, "key.pem");
  const kind = ["-x509", "-newkey", "rsa:2048", "-nodes", "-days", "30"];
  const args = ["req", ...kind, "-keyout", key, "-out", cert, ...OF_THIS_COMPUTER];
  execFileSync("openssl", args, { stdio: "ignore" });
  process.env.NODE_EXTRA_CA_CERTS = cert;
  process.env.GIT_SSL_CAINFO = cert;
  process.env.KORVEL_TEST_KEY = key;
  return () => rmSync(folder, { recursive: true });
}

export function readCertificate() {
  const { NODE_EXTRA_CA_CERTS = "", KORVEL_TEST_KEY = "" } = process.env;
  return { cert: readFileSync(NODE_EXTRA_CA_CERTS), key: readFileSync(KORVEL_TEST_KEY) };
}
