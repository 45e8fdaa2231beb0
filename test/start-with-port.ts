import { startKorvel } from "../src/main/start-korvel";
import { fetchFrom } from "./fetch-from";

const { KORVEL_TEST_INTERNET } = process.env;
if (KORVEL_TEST_INTERNET) globalThis.fetch = fetchFrom(KORVEL_TEST_INTERNET);

// Through this port a test sees and uses the window. The product opens none.
await startKorvel(["--remote-debugging-port=0"]);
