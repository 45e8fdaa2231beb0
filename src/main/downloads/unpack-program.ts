// Unpacks one archive in a thread of its own, so that the window is answered meanwhile.
import { workerData } from "node:worker_threads";
import { unpackTarGz } from "./unpack-tar-gz";

await unpackTarGz(workerData);
