/** How many sign-in services the player may choose from. The e-mail, which is always there, isn't counted. */
export const countConnectButtons = (isAppleOffered: boolean, isGoogleOffered: boolean) =>
  Number(isAppleOffered) + Number(isGoogleOffered);
