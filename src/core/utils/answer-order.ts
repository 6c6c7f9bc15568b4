/** Answers may overtake each other. One that comes after the answer to a later question is out of date. */
export class AnswerOrder {
  private lastQuestion = 0;
  /** By what was asked about. */
  private readonly newestAnswered = new Map<unknown, number>();

  /** For a question that is asked now. Gives what takes its answer in, and tells whether that still counts. */
  ask(subject?: number) {
    const question = ++this.lastQuestion;
    return () => {
      if (question < (this.newestAnswered.get(subject) ?? 0)) return false;
      this.newestAnswered.set(subject, question);
      return true;
    };
  }

  /** The server has said it by itself. That is newer than every answer under way. */
  hear(subject?: number) {
    this.ask(subject)();
  }
}
