/*
 * Writes the sheets' types and fails the process on faults.
 */
import { writeAllSheetTypes } from "./sheet-types.ts";

const faults = writeAllSheetTypes();
if (faults.length > 0) {
  console.error(faults.join("\n"));
  process.exitCode = 1;
}
