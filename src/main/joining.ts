type Project = { projectId: string };

/** Who asks for a project while the work for it runs gets the same answer. */
export function joining<Input extends Project, Result>(work: (input: Input) => Promise<Result>) {
  const running = new Map<string, Promise<Result>>();
  return (input: Input): Promise<Result> => {
    const { projectId } = input;
    const result = running.get(projectId) ?? work(input).finally(() => running.delete(projectId));
    running.set(projectId, result);
    return result;
  };
}
