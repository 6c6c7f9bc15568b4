/** Where the game server answers: settings of the build, else the page's own origin. */

declare global {
  interface ImportMetaEnv {
    /** Address of the REST interface, such as "https://games.example". */
    readonly VITE_SERVER_ADDRESS?: string;
    /** Address of the realtime service, such as "wss://realtime.example/socket". */
    readonly VITE_REALTIME_ADDRESS?: string;
  }
}

export const serverAddress = () => import.meta.env.VITE_SERVER_ADDRESS ?? location.origin;

export const realtimeAddress = () =>
  import.meta.env.VITE_REALTIME_ADDRESS ?? `${serverAddress().replace(/^http/, "ws")}/realtime`;
