/** Under which `cloudflared` puts the links that it makes without an account. */
export const QUICK_TUNNEL_DOMAIN = "trycloudflare.com";
