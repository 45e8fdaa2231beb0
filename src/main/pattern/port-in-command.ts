const FIXED_PORT = /(?:--port(?:=|\s+)|(?:^|\s)-p\s+)\d{2,5}(?!\w)/;
const FIXED_PORT_IN_ADDRESS = /:\d{2,5}(?!\w)/;
/** Angular's server takes a port from its options alone, whatever its surroundings say. */
const ANGULAR_DEFAULT_PORT = /(?:^|[\s/])ng\s+s(?:erve)?(?!\S)(?!.*\s--port\b)/;
const GIVEN_PORT = /\$\{?PORT\b/;

/** Whether a command always starts the app on the same port. */
export function commandPinsAPort(command: string): boolean {
  return FIXED_PORT.test(command) || ANGULAR_DEFAULT_PORT.test(command);
}

/** Whether a command starts the app on the port of its surroundings, and on no other. */
export function usesGivenPort(command: string): boolean {
  return (
    GIVEN_PORT.test(command) && !commandPinsAPort(command) && !FIXED_PORT_IN_ADDRESS.test(command)
  );
}
