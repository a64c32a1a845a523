// Where the organisation's gateway is reached: set these for your own before building the app.

/** An https origin and the gateway's path prefix, without a slash at the end. */
export const GATEWAY_BASE: string = 'https://gateway.velm.example/gtw';

/** The public origin of the same server. */
export const PUBLIC_ORIGIN: string = 'https://gateway.velm.example';

/** The organisation's download site; here the same server. */
export const DOWNLOAD_SITE: string = PUBLIC_ORIGIN;

/** Helps two phones to find each other for a call, on its port 3478. */
export const STUN_HOST: string = 'stun.velm.example';

/** Where the games socket server lives, if not on the gateway's own origin. */
export const GAMES_WS_URL: string = '';

/** The path of the games socket, if not the usual one. */
export const GAMES_WS_PATH: string = '';
