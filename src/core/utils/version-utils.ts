/** Versions are numbers joined by dots: "10.0" is newer than "9.9". */

const readPart = (version: string, index: number) =>
  Number.parseInt(version.split(".")[index] ?? "", 10) || 0;

/** 1 when the first version is newer, -1 when it is older; looks at as many parts as asked for. */
export const compareVersions = (version: string, other: string, partsCount = 4) => {
  for (let index = 0; index < partsCount; index++) {
    const difference = readPart(version, index) - readPart(other, index);
    if (difference) return difference > 0 ? 1 : -1;
  }
  return 0;
};

/** Announcements are aimed at released versions, three numbers; a build's own number is of no interest. */
export const announcementVersion = (appVersion: string) =>
  [0, 1, 2].map((index) => readPart(appVersion, index)).join(".");
