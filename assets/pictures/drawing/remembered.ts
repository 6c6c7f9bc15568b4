/** Works out each answer once: for drawings that many pictures share. */
export function remembered<Argument extends string | number, Answer>(
  work: (argument: Argument) => Answer,
): (argument: Argument) => Answer {
  const answers = new Map<Argument, Answer>();
  return (argument) => {
    const known = answers.get(argument);
    if (known !== undefined) {
      return known;
    }
    const answer = work(argument);
    answers.set(argument, answer);
    return answer;
  };
}
