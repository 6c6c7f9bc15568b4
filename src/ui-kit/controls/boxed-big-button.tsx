/*
 * Puts a big button on a bar of the default shape, for screens that need neither a loading state
 * nor something beside the button.
 */
import type { ReactNode } from "react";
import { Button } from "./button.tsx";
import { ButtonBarShape } from "./button-bar-shape.tsx";

type BoxedBigButtonProps = { onAction?: () => void; children?: ReactNode };

export const BoxedBigButton = ({ onAction, children }: BoxedBigButtonProps) => (
  <ButtonBarShape>
    <Button styleCSS="big" onAction={onAction}>
      {children}
    </Button>
  </ButtonBarShape>
);
