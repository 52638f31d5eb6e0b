/*
 * Runs the permission request against a granted, a refused and a failing prompt, and checks the
 * answer, the recorded analytics calls and the number of logged errors.
 */
import { renderHook } from '@testing-library/react-native';
import { useLocationPermission } from './useLocationPermission';
import { calls, clearCalls } from '@/analytics/vendors/calls';
import { position } from '@/platform/position';

test.each([
  [() => Promise.resolve(true), true, [['marketingAutomation.startTrackingGeofence']], 0],
  [() => Promise.resolve(false), false, [], 0],
  [() => Promise.reject(new Error('no sensor')), false, [], 1],
])(
  'starts geofencing only when the permission is granted: %s',
  async (answer, granted, recorded, warnings) => {
    clearCalls();
    jest.spyOn(position, 'askPermission').mockImplementation(answer);
    // The reset drops calls counted in an earlier row, and the empty implementation keeps expected
    // errors out of the test output.
    const warn = jest.spyOn(console, 'error').mockReset().mockImplementation();
    const { result } = await renderHook(useLocationPermission);

    expect(await result.current.requestLocationPermission()).toBe(granted);
    expect(calls()).toEqual(recorded);
    expect(warn).toHaveBeenCalledTimes(warnings);
  },
);
