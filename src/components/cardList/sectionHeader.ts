/** One header in a list of cards; the first of these that is set decides its form. */
export interface CardSectionHeaderData {
  /** An empty band. */
  placeholder?: boolean;
  /** A large header in the investigator's colour. */
  superTitle?: string;
  /** Of a super title that can be pressed: "deck" or a glyph of the material font. */
  superTitleIcon?: string;
  onPress?: () => void;
  subTitle?: string;
  /** At the right end of a sub header. */
  subTitleDetail?: string;
  title?: string;
}
