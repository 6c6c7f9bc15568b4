/**
 * For questions that may have to be asked anew while an earlier answer is on its way. Whoever only needs an answer waits
 * for the newest one in place of asking again.
 */
export class OpenQuestions<Key> {
  private readonly latest = new Map<Key, Promise<void>>();

  /** Asks in any case: an answer that is under way may be too old. */
  ask(key: Key, question: () => Promise<void>) {
    const answer = question().finally(() => {
      if (this.latest.get(key) === answer) this.latest.delete(key);
    });
    this.latest.set(key, answer);
    return answer;
  }

  isOpen = (key: Key) => this.latest.has(key);

  share(key: Key, question: () => Promise<void>) {
    return this.latest.get(key) ?? this.ask(key, question);
  }
}
