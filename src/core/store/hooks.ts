/** How components read the state and dispatch. */
import { useDispatch, useSelector } from "react-redux";
import type { AppDispatch, RootState } from "./root-state.ts";

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
