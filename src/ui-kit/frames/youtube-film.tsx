/** A film in the player of its own site. It plays on for as long as it is drawn. */
export const YoutubeFilm = ({ youtubeId, onLoad }: { youtubeId: string; onLoad?: () => void }) => (
  <iframe
    title="video"
    src={`https://www.youtube-nocookie.com/embed/${encodeURIComponent(youtubeId)}?disablekb=1&iv_load_policy=3&rel=0`}
    sandbox="allow-scripts allow-same-origin"
    allowFullScreen
    onLoad={onLoad}
  />
);
