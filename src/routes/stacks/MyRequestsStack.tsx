/*
 * Holds the customer's requests, a requested product and its evaluation in one stack, all under
 * the same search header with a back button.
 */
import { navigationOptionsStyle, navigationStackSearchWithBack } from '../headerPresets';
import { screen, Stack } from '../stack';

export function MyRequestsStack() {
  return (
    <Stack screenOptions={navigationOptionsStyle}>
      {screen('myRequestsList', navigationStackSearchWithBack)}
      {screen('myRequestProduct', navigationStackSearchWithBack)}
      {screen('ProductEvaluation', navigationStackSearchWithBack)}
    </Stack>
  );
}
