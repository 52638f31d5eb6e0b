/*
 * Holds the tables that turn a catalogue field name into a label and an icon. Each product type
 * has a registry of SVG paths by name and a label map that refers to those names, either directly
 * or through a function of the value. `buildProductSpecs` chooses one such pair by category, looks
 * the field up in the map and then the icon name in the registry. The two must therefore stay
 * paired, which the `keyof typeof` types check at compile time.
 */
import drawings from './drawings.json';

// The label and icon of each specification, per product type. The keys are spelled exactly as in
// the catalogue, including double spaces and missing accents.

type Drawing = keyof typeof drawings;

/**
 * `Name` is the set of icon names that the entry may use.
 */
interface Entry<Name> {
  label: string;
  /**
   * A function receives the value already in lower case, so it must compare with lower-case text.
   * A list arrives as one string joined by commas.
   */
  icon: Name | ((value: string) => Name);
}

/**
 * The default `string` lets maps with different icon names share one type, as `buildProductSpecs`
 * needs to keep them in one table. A field without an entry gives undefined at run time, so a
 * lookup needs a fallback.
 */
export type SpecMap<Name extends string = string> = Record<string, Entry<Name>>;

/** The SVG paths of a product type's icons, each in a 24 × 24 view box. */
const registry = <Name extends Drawing>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, drawings[name]])) as Record<Name, string>;

/**
 * The result's type has exactly these names, so an icon used in `labelMap` must be added here
 * first.
 */
export const iconRegistry = registry('windows', 'SO', 'cpu', 'gpu', 'ram', 'ssd', 'screen');

/** For notebooks and desktops. */
export const labelMap: SpecMap<keyof typeof iconRegistry> = {
  'Icone - Sistema Operacional': {
    label: 'Sistema Operacional',
    // "windows 11" contains "windows" and gets that drawing; any other system, such as "norvos",
    // gets `SO`.
    icon: (value) => (value.includes('windows') ? 'windows' : 'SO'),
  },
  'Icone - Processador': { label: 'Processador', icon: 'cpu' },
  'ícone - Processador e GPU': { label: 'Processador e GPU', icon: 'gpu' },
  'Icone - Memória': { label: 'Memória', icon: 'ram' },
  'Icone - Armazenamento': { label: 'Armazenamento', icon: 'ssd' },
  'Icone - Gráfico': { label: 'Gráfico', icon: 'gpu' },
  'Icone - Tela': { label: 'Tela', icon: 'screen' },
};

/**
 * `ips`, `va` and `oled` are not named by any entry below; they are reached through `PANELS`.
 */
export const monitorIconRegistry = registry(
  'screen',
  'ips',
  'va',
  'oled',
  'hz',
  'ms',
  'vector',
  'tech',
);

/**
 * The order is the priority: "oled com ips" gives `ips`, because it is tried before `oled`. `as
 * const` keeps the literal names, which the compiler can then check against the registry.
 */
const PANELS = ['ips', 'va', 'oled'] as const;

/**
 * Some of these keys have no hyphen after "Icone". Making them uniform would break the match with
 * the catalogue, and the field would lose its icon.
 */
export const monitorLabelMap: SpecMap<keyof typeof monitorIconRegistry> = {
  'Icone Tela': { label: 'Tela', icon: 'screen' },
  'Icone - Tipo de tela': {
    label: 'Tipo de tela',
    // The match is on any part of the text, so "curva avançada" gives `va`. A value that names no
    // panel, such as "tn", falls back to `screen`.
    icon: (value) => PANELS.find((panel) => value.includes(panel)) ?? 'screen',
  },
  'Icone Taxa de atualização': { label: 'Taxa de atualização', icon: 'hz' },
  'Icone - Tempo de resposta': { label: 'Tempo de resposta', icon: 'ms' },
  'Icone - Ergonomia': { label: 'Ergonomia', icon: 'vector' },
  'Icone - Tecnologia': { label: 'Tecnologia', icon: 'tech' },
};

export const projectorIconRegistry = registry(
  'resolution',
  'ansi',
  'projection',
  'lifespan',
  'vector',
  'system',
);

/**
 * A label may differ from its key: `Vida util da lampada` is shown with its accents, which a label
 * derived from the key would lack.
 */
export const projectorLabelMap: SpecMap<keyof typeof projectorIconRegistry> = {
  'Icone - Resolução': { label: 'Resolução', icon: 'resolution' },
  'Icone - ANSI Lumens': { label: 'ANSI Lumens', icon: 'ansi' },
  'Icone - Projeção': { label: 'Projeção', icon: 'projection' },
  'Icone - Vida util da lampada': { label: 'Vida útil da lâmpada', icon: 'lifespan' },
  'Icone - Correção de ângulo de imagem': {
    label: 'Correção de ângulo de imagem',
    icon: 'vector',
  },
  'Icone - Sistema de Projeção': { label: 'Sistema de Projeção', icon: 'system' },
};

/**
 * `weight` is a second name for the lifespan drawing, so it is added by hand. Passing it to
 * `registry` would fetch the drawing stored under `weight`, which the accessories use for `Peso`.
 */
export const chairIconRegistry = {
  ...registry('foam', 'piston', 'adjustments', 'leather', 'lumbar'),
  weight: drawings.lifespan,
};

/**
 * `weight` is looked up in the chair registry above, so the supported weight is drawn with the
 * lifespan path.
 */
export const chairLabelMap: SpecMap<keyof typeof chairIconRegistry> = {
  'Icone - Densidade da Espuma': { label: 'Densidade da espuma', icon: 'foam' },
  'Icone - Pistão': { label: 'Pistão', icon: 'piston' },
  'Icone - Peso Suportado': { label: 'Peso suportado', icon: 'weight' },
  'Icone - Ajustes': { label: 'Ajustes', icon: 'adjustments' },
  'Icone - Composição': { label: 'Composição', icon: 'leather' },
  'Icone - Suporte lombar': { label: 'Suporte lombar', icon: 'lumbar' },
};

/**
 * The whole set of drawings serves as the registry, so a new one in the JSON file can be used
 * below at once. A field that has no entry is still listed, without an icon and with a label cut
 * from its name: `Icone - Processador` becomes "Processador". `Peso` needs no "Icone" prefix,
 * because the name filter in `buildProductSpecs` accepts "peso" too.
 */
export const accessoryIconRegistry = drawings;

/** For all other products. */
export const accessoryLabelMap: SpecMap<Drawing> = {
  'Icone - Padrões de conectividade': { label: 'Padrões de conectividade', icon: 'wifi' },
  'Icone - Memória RAM': { label: 'Memória RAM', icon: 'ram' },
  'Icone - Largura de banda': { label: 'Largura de banda', icon: 'mhz' },
  'Icone - Velocidade': { label: 'Velocidade', icon: 'velocity' },
  'Icone - LED': { label: 'LED', icon: 'light' },
  'Icone - Aplicativos': { label: 'Aplicativos', icon: 'app' },
  'Icone - Tamanho': { label: 'Tamanho', icon: 'sizeBackpack' },
  'Icone - Resistente a água': { label: 'Resistente a água', icon: 'waterBackpack' },
  'Icone - Acolchoado': { label: 'Acolchoado', icon: 'paddedBackpack' },
  'Icone - Litros': { label: 'Litros', icon: 'litersBackpack' },
  'Icone - Compartimentos': { label: 'Compartimentos', icon: 'compartmentBackpack' },
  'Icone - Cor': { label: 'Cor', icon: 'colorBackpack' },
  'Icone - Dimensões': { label: 'Dimensões', icon: 'dimensionsBackpack' },
  'Icone - Leitor de cartão SD/Micro SD': { label: 'Leitor de cartão SD/Micro SD', icon: 'card' },
  'Icone - USB tipo C/tipo C host': { label: 'USB tipo C/tipo C host', icon: 'typeC' },
  'Icone - Fonte de alimentação': { label: 'Fonte de alimentação', icon: 'source' },
  'Icone - Porta HDMI (1.4)': { label: 'Porta HDMI', icon: 'hdmi' },
  'Icone - Porta USB (tipo-A)': { label: 'Porta USB (tipo-A)', icon: 'usb' },
  'Icone - DPI': { label: 'DPI', icon: 'mouseDPI' },
  'Icone - Clicks suportados': { label: 'Clicks suportados', icon: 'click' },
  'Icone - Sensor': { label: 'Sensor', icon: 'sensor' },
  'Icone - Conectividade': { label: 'Conectividade', icon: 'conect' },
  'Icone - Compatibilidade': { label: 'Compatibilidade', icon: 'compatibilityIcon' },
  'Icone - Design': { label: 'Design', icon: 'mouseDesign' },
  'Icone - Botões não programáveis': { label: 'Botões não programáveis', icon: 'ram' },
  Peso: { label: 'Peso', icon: 'weight' },
  'Icone - Vibração': { label: 'Vibração', icon: 'vibration' },
  'Icone - Funcionamento sem cabo': { label: 'Funcionamento sem cabo', icon: 'bluetooth' },
  'Icone - Botões': { label: 'Botões', icon: 'antighosting' },
  'Icone - Quantidade de botões': { label: 'Quantidade de botões', icon: 'ram' },
  'Icone - Alto Falante': { label: 'Alto-falante', icon: 'speaker' },
  'Icone - Microfone': { label: 'Microfone', icon: 'microphone' },
  'Icone - Plug': { label: 'Plug', icon: 'plug' },
  'Icone - Sensibilidade': { label: 'Sensibilidade', icon: 'sensibility' },
  'Icone - Iluminação': { label: 'Iluminação', icon: 'light' },
  'Icone - Tamanho (fio)': { label: 'Tamanho (fio)', icon: 'wire' },
  'Icone - Teclas': { label: 'Teclas', icon: 'keys' },
  'Icone - Layout': { label: 'Layout', icon: 'layout' },
  'Icone - Teclado numérico': { label: 'Teclado numérico', icon: 'number' },
  'Icone - Sensor óptico  (mouse)': { label: 'Sensor óptico (mouse)', icon: 'mouseDPI' },
};
