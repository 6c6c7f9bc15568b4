/** Where the game server answers: settings of the build, else the page's own origin. */

export const serverAddress = () => import.meta.env.VITE_SERVER_ADDRESS || location.origin;

export const realtimeAddress = () =>
  import.meta.env.VITE_REALTIME_ADDRESS || `${serverAddress().replace(/^http/, "ws")}/realtime`;
