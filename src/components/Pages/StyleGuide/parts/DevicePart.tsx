/*
 * Offers three buttons that pick a photo, take one or open a small text file. Results and failures
 * both end up as messages on the screen.
 */
import { type Action, Actions } from './Actions';
import { handleRequestError, handleRequestSuccess } from '@/components/Shared/messages';
import { openFile } from '@/platform/openFile';
import { type Photo, photos } from '@/platform/photos';

const FILE = { name: 'norv.txt', type: 'text/plain', base64: btoa('Norv') };

/**
 * `photo` is undefined when `pick` resolves to an empty list, and the message then says that there
 * is no photo.
 */
const showName = (photo?: Photo) => handleRequestSuccess(photo ? photo.name : 'Nenhuma foto.');
const fail = (error: Error) => handleRequestError(error.message);

const ACTIONS: Action[] = [
  ['Escolher uma foto', () => photos.pick().then(([photo]) => showName(photo), fail)],
  ['Tirar uma foto', () => photos.take().then(showName, fail)],
  ['Abrir um arquivo', () => openFile(FILE).catch(fail)],
];

/** Opens the device's own pickers and viewers. */
export const DevicePart = () => <Actions actions={ACTIONS} />;
