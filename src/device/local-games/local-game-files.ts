/** The installed games on the device. */
import { DeviceFiles } from "../files/device-files.ts";
import { DirectoryNames } from "../files/directory-names.ts";

export const LocalGameFiles = {
  getPath: (folderName: string) =>
    `${DeviceFiles.getDataDirectoryPath()}${DirectoryNames.GAMES_DIRECTORY_NAME}/${folderName}`,
};
