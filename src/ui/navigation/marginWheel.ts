/** Properties of the view around a column that let the mouse wheel scroll the column from its margins. */
export const marginWheel: object = {};
