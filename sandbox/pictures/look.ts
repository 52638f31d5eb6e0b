/** The appearance of a product in its drawing. */
export interface Look {
  shape:
    | 'notebook'
    | 'tower'
    | 'minipc'
    | 'allInOne'
    | 'monitor'
    | 'projector'
    | 'chair'
    | 'keyboard'
    | 'mouse'
    | 'headset'
    | 'backpack'
    | 'lamp'
    | 'lightBar'
    | 'mousepad';
  /** Colour of the body, "#rrggbb". */
  body: string;
  /** Colour of lights, seams and wallpapers. */
  accent: string;
  /** Tells models of one shape apart: bigger screens, other legs, another band. */
  style?: string;
  /** Width over height, for screens. */
  aspect?: number;
}
