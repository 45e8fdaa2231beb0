import { expect, test } from "vitest";
import { createGithubAddresses } from "./github-address";

const { parseGithubRemote, isGithubHttps, mayHaveToken } = createGithubAddresses("github.test");

test.each([
  { address: " https://github.test/acme/shop.git/\n", name: "shop", https: true, token: false },
  { address: "https://github.test/acme/my.shop", name: "my.shop", https: true, token: true },
  { address: "git@github.test:acme/shop.git", name: "shop", https: false, token: false },
  { address: "http://github.test/acme/shop", name: null, https: false, token: false },
  { address: "https://ana@github.test/acme/shop", name: null, https: false, token: false },
  { address: "https://github.test/acme/shop/more", name: null, https: false, token: false },
  { address: "https://github.test.evil.test/acme/shop", name: null, https: false, token: false },
  { address: "https://githubxtest/acme/shop", name: null, https: false, token: false },
  { address: "https://github.test/a_company/shop", name: null, https: false, token: true },
  { address: "https://github.test/acme/shop%0aHost:x", name: null, https: false, token: false },
  { address: "https://github.test/acme/shop%", name: null, https: false, token: false },
])("$address", ({ address, name, https, token }) => {
  expect(parseGithubRemote(address)).toEqual(name && { owner: "acme", name });
  expect([isGithubHttps(address), mayHaveToken(address)]).toEqual([https, token]);
});
