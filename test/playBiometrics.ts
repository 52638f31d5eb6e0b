import { biometrics } from '@/platform/biometrics';
import type { SensorType } from '@/platform/biometrics/types';

interface Played {
  /** Missing: the device has no sensor. */
  type?: SensorType;
  /** What the next prompts get, in order, then refusals. A promise keeps its prompt open. */
  answers?: (boolean | Promise<boolean>)[];
}

/** Plays sensor and finger from now on. Gives the messages that were asked. */
export function playBiometrics({ type, answers = [] }: Played): { prompts: string[] } {
  const prompts: string[] = [];
  Object.assign(biometrics, {
    sensor: async () => ({ available: !!type, type: type ?? null }),
    confirm: async (message: string) => {
      prompts.push(message);
      return (await answers.shift()) ?? false;
    },
  });
  return { prompts };
}
