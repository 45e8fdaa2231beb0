/** Each saves the browser of a test the start of one more process. The pages are drawn alike. */
export const LIGHT_BROWSER = [
  "--enable-features=NetworkServiceInProcess2",
  "--disable-crashpad-for-testing",
];
