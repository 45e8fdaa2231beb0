/** The product's web site. Whoever publishes Korvel puts the real address here. */
export const SITE_ADDRESS = "https://korvel.example";

export const SITE_HOST = new URL(SITE_ADDRESS).host;
