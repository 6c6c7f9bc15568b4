import { writeAllSheetTypes } from "./sheet-types.ts";

writeAllSheetTypes();
