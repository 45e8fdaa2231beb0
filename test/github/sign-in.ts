import type { Surface } from "./github";

export const signIn: Surface = ({ method, path }, github) => {
  if (method !== "POST") return null;
  if (path === "/login/device/code") {
    return {
      json: {
        device_code: "3584d83530557fdd1f46af8289938c8ef79f9dc5",
        user_code: "WDJB-MJHT",
        verification_uri: "https://github.com/login/device",
        expires_in: 900,
        ...github.code,
      },
    };
  }
  if (path === "/login/oauth/access_token") {
    const [next] = github.approvals.length > 1 ? github.approvals.splice(0, 1) : github.approvals;
    return { json: next };
  }
  return null;
};
