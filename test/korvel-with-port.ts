import { join } from "node:path";
import { root } from "../scripts/prepare.mjs";

/** The core as it is built for the product, but for an entry that lets others into its window. */
export const korvelWithPort = join(root, "dist", "test", "start.js");
