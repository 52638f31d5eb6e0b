import {
  buildStoredPrefill,
  getProtocolsFromResponse,
  getTotalPagesFromResponse,
} from './protocolRecords';
import { getProtocolStatusLabel } from './protocolStatus';
import { createdProtocolId } from './protocolsServices';

const ticket = { id: 1, ticketStatus: '', status: 'OPEN', order_id: 'v1', subject: ['A', 'B'] };
const normalized = {
  ...ticket,
  ticketStatus: 'OPEN',
  orderId: 'v1',
  creationDate: '',
  subject: 'A, B',
};
const _embedded = { ticketFaleConoscoPageableResourceList: [ticket] };

test.each([
  ['a paged resource', { _embedded, page: { totalPages: 2 } }, [normalized], 2],
  ['results', { results: [ticket], info: { pages: 4 } }, [normalized], 4],
  ['mixed shapes', { results: [ticket], page: { totalPages: 3 } }, [normalized], 3],
  ['no list', {}, [], 0],
  ['null', null, [], 0],
])('reads a page given as %s', (_case, page, tickets, pages) => {
  expect(getProtocolsFromResponse(page)).toEqual(tickets);
  expect(getTotalPagesFromResponse(page)).toBe(pages);
});

test.each([
  ['CLOSED', 'Fechado'],
  ['closed', 'Em andamento'],
  ['constructor', 'Em andamento'],
  [undefined, 'Em andamento'],
])('the status %s reads %s', (status, label) => {
  expect(getProtocolStatusLabel(status)).toBe(label);
});

test.each([
  [' Revenda ', 'Revenda'],
  ['  ', null],
  [undefined, null],
])('the purchase type %j is stored as %j', (purchase_type, stored) => {
  expect(buildStoredPrefill({ purchase_type }, 'B2B').purchase_type).toBe(stored);
});

test.each([
  [{ message: { params: ['123'] }, id: 5 }, '123'],
  [{ message: { params: [] }, id: 0, protocol: 7 }, 7],
  [{}, undefined],
])('the creation response %j names the ticket %j', (response, id) => {
  expect(createdProtocolId(response)).toBe(id);
});
