type IconPiece = { text: string } | { icon: string };

/** Cuts a text at its bracketed names of symbols: "Spend [action]". A text of several lines has none. */
export function iconPieces(text: string): IconPiece[] {
  if (/[\n\r\u2028\u2029]/.test(text)) return [{ text }];
  const pieces = text.split(/\[(.*?)\]/).map((piece, i) => (i % 2 ? { icon: piece } : { text: piece }));
  return pieces.length > 1 ? pieces.filter((piece) => 'icon' in piece || piece.text) : pieces;
}
