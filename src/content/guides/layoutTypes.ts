/** The suggested table layouts that "location_setup" steps carry. */

export interface LocationLayoutCard {
  code: string;
  x: number;
  y: number;
  rotate?: 'left' | 'right' | 'invert';
}

export interface LocationName {
  code: string;
  name?: string;
  placeholder?: boolean;
  random?: boolean;
  faded?: boolean;
}

export interface LocationAnnotation {
  x: number;
  y: number;
  text: string;
  position: 'top' | 'bottom' | 'left' | 'right';
  width?: number;
  height?: number;
  style?: 'description';
  alignment?: 'left' | 'right' | 'center';
}

export interface LocationArrow {
  x: number;
  y: number;
  type?: 'long' | 'long_single' | 'swoop' | 'swoop_right';
  size?: number;
  width?: number;
  height?: number;
  opacity?: number;
  color?: 'blue';
  /** An angle with its unit, such as "90deg". */
  rotation?: string;
}

export interface LocationDecoration {
  type?: 'circle' | 'line';
  start_x: number;
  start_y: number;
  end_x: number;
  end_y: number;
  color?: 'blue';
  layer?: 'bottom';
}

export interface ResourceDividers {
  right?: number;
  bottom?: number;
}

export interface LocationLayout {
  /**
   * The grid, top row first: "blank", "placeholder", "player_back", "atlach", or a card code with suffixes such as
   * "_back" or "_rotate". All rows are equally long.
   */
  locations: string[][];
  vertical?: 'normal' | 'half';
  horizontal?: 'normal' | 'half' | 'tight';
  note?: string;
  cards?: LocationLayoutCard[];
  location_names?: LocationName[];
  annotations?: LocationAnnotation[];
  arrows?: LocationArrow[];
  decorations?: LocationDecoration[];
  resource_dividers?: (ResourceDividers | null | undefined)[][];
}
