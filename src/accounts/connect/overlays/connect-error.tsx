/*
 * Lays out a failed connection as a message with one button, leaving the words and the action to
 * the caller.
 */
import { Button } from "#ui-kit/controls/button.tsx";
import { BoxContent, Content, EmailNote } from "./common-connect.tsx";

interface ConnectErrorProps {
  description: string;
  buttonText: string;
  /**
   * Runs on the button whatever it says, so a caller may pass a plain close.
   */
  onRetry: () => void;
  hasEmailNote: boolean;
}

export const ConnectError = ({ description, buttonText, onRetry, hasEmailNote }: ConnectErrorProps) => (
  <Content>
    <BoxContent>
      <h2>{description}</h2>
      <Button onAction={onRetry}>{buttonText}</Button>
      {hasEmailNote && <EmailNote />}
    </BoxContent>
  </Content>
);
