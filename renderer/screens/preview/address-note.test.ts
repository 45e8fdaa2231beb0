import { expect, test } from "vitest";
import { addressNote } from "./address-note";
import { tabLabel } from "./tab-label";

test.each([
  { address: "", refused: true, hasPage: false, note: "That is not an address." },
  { address: "", hasPage: true, note: "Nothing open yet." },
  { address: "http://localhost:3100/", hasPage: false, note: "Nothing answered at that address." },
  { address: "http://localhost:3100/", loading: true, hasPage: false, note: "Loading…" },
  { address: "http://localhost:3100/", hasPage: true, isShared: true, note: "Sharing" },
  { address: "http://[::1]:3100/a", hasPage: true, note: "Only you can see it." },
  {
    address: "http://localhost:3100/",
    hasPage: true,
    isOnNetwork: true,
    note: "Others on your network can see this page too.",
  },
  {
    address: "https://localhost.example/",
    hasPage: true,
    note: "This page came from the internet.",
  },
  { address: "not an address", hasPage: true, note: "This page came from the internet." },
])(
  "$address: $note",
  ({ note, refused = false, loading = false, isShared = false, isOnNetwork = false, ...seen }) => {
    expect(addressNote({ ...seen, refused, loading, isShared, isOnNetwork })).toContain(note);
  },
);

test.each([
  { app: true, title: "Vite + React", label: "Your app" },
  { title: "  Prices ", label: "Prices" },
  { title: "🍞".repeat(61), label: `${"🍞".repeat(59)}…` },
  { title: "", address: "https://www.example.com:8080/a", label: "example.com:8080" },
  { title: "", address: "", label: "New tab" },
])("a tab is called $label", ({ app = false, title, address = "", label }) => {
  expect(tabLabel({ app, title, address })).toBe(label);
});
