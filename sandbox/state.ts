export interface StateOptions {
  /** How many products the catalogue holds. */
  products?: number;
}

/** Everything the back ends remember, as it stands when the sandbox starts. */
export function freshState(_options: StateOptions) {
  return {};
}

export type State = ReturnType<typeof freshState>;
