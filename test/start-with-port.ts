import { startKorvel } from "../src/main/start-korvel";

// Through this port a test sees and uses the window. The product opens none.
await startKorvel(["--remote-debugging-port=0"]);
