/** The address of each sound's file. */
declare module "virtual:app-sounds" {
  const addresses: Record<import("./recipes.ts").AppSoundName, string>;
  export default addresses;
}
