import { biometrics } from '@/platform/biometrics';
import type { SensorType } from '@/platform/biometrics/types';

interface Played {
  /** Leave out for a device without a sensor. */
  type?: SensorType;
  /**
   * The results of the next prompts, in order; later ones are refused. A promise keeps its prompt
   * open.
   */
  answers?: (boolean | Promise<boolean>)[];
}

/** Replaces the biometric sensor. Returns the messages of the prompts shown. */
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
