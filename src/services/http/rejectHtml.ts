/** For the response to a write. After a captive portal's HTML page nothing has been saved. */
export function rejectHtml<Response extends { data: unknown }>(response: Response): Response {
  if (typeof response.data === 'string' && /^\s*</.test(response.data)) {
    throw new Error('The response is an HTML page');
  }
  return response;
}
