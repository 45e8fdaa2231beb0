type Client = {
  start: () => void;
  isStarted: () => boolean;
  setEnabled: (on: boolean) => void;
};

/** Starts the client when reports are first allowed. From then on it is only turned on and off. */
export function createCrashSwitch(client: Client) {
  function apply(on: boolean): void {
    try {
      if (client.isStarted()) client.setEnabled(on);
      else if (on) client.start();
    } catch (error) {
      const message = error instanceof Error ? error.message : error;
      console.error("[korvel] crash reports could not be switched", message);
    }
  }

  return { apply };
}
