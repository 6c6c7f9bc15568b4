/** Answers may overtake each other. One that comes after the answer to a later question is out of date. */
export class AnswerOrder {
  private lastQuestion = 0;
  private newestAnswered = 0;

  /** For a question that is asked now. Gives what takes its answer in, and tells whether that still counts. */
  ask() {
    const question = ++this.lastQuestion;
    return () => {
      if (question < this.newestAnswered) return false;
      this.newestAnswered = question;
      return true;
    };
  }

  /** The server has said it by itself. That is newer than every answer under way. */
  hear() {
    this.ask()();
  }
}
