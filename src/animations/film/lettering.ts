/** Texts in a film, drawn from the app's fonts. */

/** In pixels of the film. */
interface Shadow {
  x: number;
  y: number;
  blur: number;
}

interface Lettering {
  /** As in a sheet: size and family. */
  font: string;
  colour: string;
  lineHeight: number;
  /** What is wider is pressed together. */
  width: number;
  align?: CanvasTextAlign;
  shadow?: Shadow;
}

/** What is drawn next has this shadow, or none. */
function castShadow(context: CanvasRenderingContext2D, { x, y, blur }: Shadow = { x: 0, y: 0, blur: 0 }) {
  // Shadows know nothing of the scale at which all else is drawn.
  const scale = context.getTransform().a;
  context.shadowColor = y ? "black" : "transparent";
  context.shadowOffsetX = x * scale;
  context.shadowOffsetY = y * scale;
  context.shadowBlur = blur * scale;
}

/** The first line begins at `y`. */
export function write(
  context: CanvasRenderingContext2D,
  text: string,
  x: number,
  y: number,
  { font, colour, lineHeight, width, align = "center", shadow }: Lettering,
) {
  context.font = font;
  context.fillStyle = colour;
  context.textAlign = align;
  context.textBaseline = "top";
  castShadow(context, shadow);
  text.split("\n").forEach((line, index) => {
    context.fillText(line, x, y + index * lineHeight, width);
  });
}

/** Fetches the letters before they are drawn; without them the film goes on. */
export const loadLetters = (font: string, text: string) =>
  void document.fonts.load(font, text).catch(() => {});
