/** The server sends most pictures in two sizes; a record keeps the one that suits the display. */
import { DisplayFactor } from "#core/system/system-records.ts";

type Url = string | null | undefined;

/** `ApiImage<"logo">` has `logo2xUrl` and `logo4xUrl`. */
export type ApiImage<Name extends string> = { [Key in `${Name}${"2x" | "4x"}Url`]?: Url };

export interface ApiImageVersions {
  x2?: Url;
  x4?: Url;
}

/** `chooseImage(tour, "logo", factor)` */
export const chooseImage = <Name extends string>(
  body: ApiImage<Name>,
  name: Name,
  factor: DisplayFactor | undefined,
): Url => body[`${name}${factor === DisplayFactor.Standard ? "2x" : "4x"}Url`];

/** Nothing unless the server sent both sizes. */
export const chooseImageOfPair = <Name extends string>(
  body: ApiImage<Name>,
  name: Name,
  factor: DisplayFactor | undefined,
) => (body[`${name}2xUrl`] && body[`${name}4xUrl`] ? chooseImage(body, name, factor) : undefined);

export const chooseImageVersion = (
  versions: ApiImageVersions | null | undefined,
  factor: DisplayFactor | undefined,
) => (factor === DisplayFactor.Standard ? versions?.x2 : versions?.x4);
