/*
 * Builds the hardware and system options that product lines share, each holding its surcharge and
 * the features it sets. Small factories fill in the features, so options of one kind set the same
 * keys and can replace one another within a group. The objects are created once, as the module
 * loads, and lines refer to them directly.
 */
import type { Choice } from './line.ts';

// Invented processors, graphics cards and operating systems.

const processor = (name: string, price: number, speed: string): Choice => ({
  name,
  price,
  specs: { Processador: name, 'Velocidade do processador': speed },
});

/**
 * Spreads the old specs first, because a new specs object alone would drop the processor's name
 * and speed.
 */
const neural = (choice: Choice): Choice => ({
  ...choice,
  specs: { ...choice.specs, 'Recursos de IA': 'Processador neural de 45 TOPS' },
  clusters: { 412: 'Copilot+ PC' },
});

export const t4 = processor('Tarsus T4', 0, '6 núcleos, até 4,2 GHz');
export const t6 = processor('Tarsus T6', 700, '10 núcleos, até 4,6 GHz');
export const t8 = processor('Tarsus T8', 1600, '14 núcleos, até 5,1 GHz');
export const t9 = processor('Tarsus T9', 2900, '20 núcleos, até 5,6 GHz');
export const t6Neural = neural(processor('Tarsus T6N', 900, '10 núcleos, até 4,8 GHz'));
export const t8Neural = neural(processor('Tarsus T8N', 1900, '14 núcleos, até 5,2 GHz'));

const memory = (size: number, price: number): Choice => ({
  name: `${size} GB`,
  price,
  specs: { 'Memória RAM': `${size} GB DDR5` },
});
const drive = (size: string, price: number): Choice => ({
  name: `SSD ${size}`,
  price,
  specs: { Armazenamento: `SSD ${size}` },
});
const graphics = (name: string, size: number, price: number): Choice => ({
  name,
  price,
  specs: { 'Placa de vídeo': `${name} ${size} GB` },
});

/**
 * Surcharges are relative to the first entry of each list, so 8 GB costs nothing here, while 16 GB
 * costs 320 here and nothing in largeMemory.
 */
export const smallMemory = [memory(8, 0), memory(16, 320), memory(24, 620)];
export const largeMemory = [memory(16, 0), memory(32, 780), memory(64, 2100)];
export const smallDrives = [drive('256 GB', 0), drive('512 GB', 180), drive('1 TB', 480)];
export const largeDrives = [drive('512 GB', 0), drive('1 TB', 320), drive('2 TB', 980)];
export const gamerGraphics = [
  graphics('Clarão G50', 6, 0),
  graphics('Clarão G60', 8, 1400),
  graphics('Clarão G70', 12, 3200),
];

/**
 * Without a name or price, it sets the system and leaves the product name and price as they are.
 */
export const windows: Choice = { specs: { 'Sistema operacional': 'Windows 11 Home' } };
export const windowsPro: Choice = {
  name: 'Windows 11 Pro',
  price: 350,
  specs: { 'Sistema operacional': 'Windows 11 Pro' },
};
export const norvOs: Choice = {
  name: 'NorvOS',
  price: -300,
  specs: { 'Sistema operacional': 'NorvOS 5' },
};
