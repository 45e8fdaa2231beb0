import { config } from "zod";

// Each schema tries at its making whether it may compile itself, which the page's policy forbids and
// reports. So this comes before all that makes one.
config({ jitless: true });
