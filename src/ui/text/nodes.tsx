/*
 * Turns parsed markup into nested Text elements. `output` looks up a renderer for each node by its
 * key in the state, and that renderer calls `output` again for its children, so the drawing
 * follows the nesting of the markup. The state goes down as a changed copy: a node can hand a new
 * face or the bold and italic flags to what it holds, without touching its siblings. The `node`
 * factory builds renderers from a short description of what differs; links and symbols are written
 * out, and large symbols are blocks with a line of their own.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { symbolName } from '@/model/symbolNames';
import { EncounterIcon } from '@/ui/icons/EncounterIcon';
import { KelmoraSlimIcon } from '@/ui/icons/KelmoraIcon';
import { MAX_WIDTH } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { LocationConnectorIcon } from './LocationConnectorIcon';
import { type Face, faceStyle, type Look } from './look';
import type { Block, Found, Inline } from './markup';
import { INLINE_GLYPHS } from './symbols';

/** What each kind of running text looks like. What a node doesn't set it takes from the text around it. */

export interface RenderState {
  look: Look;
  /** Of the text around. */
  face: Face;
  /** Inside bold or italic text, which a node in it may take up. */
  bold?: boolean;
  italic?: boolean;
  /**
   * Makes `EmphasisHtmlTagNode` use the regular weight instead of bold.
   */
  blockquote?: boolean;
  /**
   * Looked up by the `key` of a node, so the same markup can look different in card and story
   * texts.
   */
  nodes: Readonly<Record<string, NodeRenderer>>;
  blocks: Readonly<Record<string, BlockRenderer>>;
  onLinkPress?: (address: string) => void;
}

export type NodeRenderer = (node: Found, state: RenderState, key: number) => ReactNode;

export type BlockRenderer = (
  block: Block,
  state: RenderState,
  textStyle: TextStyle | undefined,
  key: number,
) => ReactNode;

/**
 * Strings pass through as they are. A node whose key has no renderer yields undefined, so it
 * vanishes together with its children. The position in the list serves as the React key.
 */
export const output = (nodes: readonly Inline[], state: RenderState): ReactNode[] =>
  nodes.map((node, i) => (typeof node === 'string' ? node : state.nodes[node.key]?.(node, state, i)));

/**
 * What is left out here stays as in the text around: `face` is merged field by field, and `state`
 * goes only to the children.
 */
interface Change {
  face?: Partial<Face>;
  style?: TextStyle | TextStyle[];
  /** For what stands inside. */
  state?: Pick<RenderState, 'bold' | 'italic'>;
}

const node =
  (change: (look: Look, state: RenderState) => Change): NodeRenderer =>
  ({ children }, state, key) => {
    const { face, style, state: inside } = change(state.look, state);
    // A partial face fills up from the surrounding one: in story text of weight 400 and italic, `{
    // family: ALEGREYA, italic: false }` gives Alegreya, 400, upright. Children get this merged
    // face even when the node sets none itself.
    const own = { ...state.face, ...face };
    return (
      // the sizes follow the system's text scale already
      <Text key={key} allowFontScaling={false} style={[face && faceStyle(own), style]}>
        {output(children, { ...state, ...inside, face: own })}
      </Text>
    );
  };

const ALEGREYA = 'Alegreya';

/**
 * The slant comes from the `italic` flag of an enclosing tag, not from `face.italic`. Bold names
 * in story text therefore stand upright, although the text around them is italic. A family without
 * slants stays upright too.
 */
const boldFace = ({ family, slants }: Look, { italic }: RenderState): Face => ({
  family,
  weight: 700,
  italic: !!italic && slants,
});

// Of card texts and story texts
export const FlavorTypewriterNode = node(({ context, styles }) => ({
  face: { family: context.faces.typewriter },
  style: styles.typewriter,
}));
export const FlavorMiniCapsNode = node(() => ({ face: { family: 'AlegreyaSC-Medium', italic: false } }));
export const RedNode = node(({ styles }) => ({ face: { family: ALEGREYA }, style: styles.red }));

// Of card texts
export const BoldHtmlTagNode = node((look, state) => ({
  face: boldFace(look, state),
  style: look.styles.base,
  state: { bold: true },
}));
export const BoldItalicHtmlTagNode = node(({ family, slants }) => ({ face: { family, weight: 700, italic: slants } }));
/**
 * Reads the flag that `BoldHtmlTagNode` passes down: in "<b>bold <i>both</i></b>" the inner words
 * get 700 and italic. It sets its own flag in turn, so that the tags give the same result nested
 * the other way round.
 */
export const ItalicHtmlTagNode = node(({ family }, { bold }) => ({
  face: { family, weight: bold ? 700 : 400, italic: true },
  state: { italic: true },
}));
/**
 * Bold italic as a rule, but of weight 400 in a block quote or where the family has no slants.
 */
export const EmphasisHtmlTagNode = node(({ family, slants }, { blockquote }) => ({
  face: { family, weight: blockquote || !slants ? 400 : 700, italic: true },
}));
export const UnderlineHtmlTagNode = node(({ family, styles }) => ({
  face: { family, weight: 700, italic: false },
  style: styles.underline,
}));
export const StrikethroughTextNode = node(({ styles }) => ({ style: styles.strike }));
export const SmallCapsNode = node(({ styles }) => ({
  face: { family: ALEGREYA, weight: 700, italic: false },
  style: styles.capitals,
}));

// Of story texts, which are italic
export const FlavorBoldNode = node(({ family }) => ({ face: { family, weight: 700, italic: true } }));
/**
 * Stands out from italic text by being upright and draws no line. The weight remains that of the
 * text around.
 */
export const FlavorUnderlineNode = node(() => ({ face: { family: ALEGREYA, italic: false } }));
export const FlavorItalicNode = FlavorUnderlineNode;
export const FlavorStrikeNode = node(({ styles }) => ({
  face: { family: ALEGREYA, italic: false },
  style: styles.strike,
}));
export const FlavorFancyNode = node(({ context, styles }) => ({
  face: { family: context.faces.hand },
  style: styles.fancy,
}));
export const FlavorFancyUNode = node(({ context, styles }) => ({
  face: { family: context.faces.hand },
  style: [styles.fancy, styles.underline],
}));
export const GameTextNode = node(({ context, styles }) => ({ face: { family: context.gameFont }, style: styles.game }));
export const InnsmouthNode = node(({ context, styles }) => ({
  face: { family: context.faces.dripping },
  style: styles.innsmouth,
}));
export const FlavorSmallCapsNode = node(({ context, styles }) => ({
  face: { family: context.gameFont },
  style: styles.capitals,
}));
const cited = node(({ styles }) => ({ face: { family: ALEGREYA, weight: 400 }, style: styles.cite }));
/**
 * The dash is put before the children of a copy, because the parsed node is read-only input that
 * may be drawn again. Being a child, it takes the citation's style.
 */
export const CiteTagNode: NodeRenderer = (name, state, key) =>
  cited({ ...name, children: ['  — ', ...name.children] }, state, key);

/**
 * Hands on the state unchanged, so the words in a link keep the face around them. Without a
 * handler in the state a press does nothing.
 */
export const LinkNode: NodeRenderer = ({ value = '', children }, state, key) => (
  <Text
    key={key}
    allowFontScaling={false}
    accessibilityRole="link"
    onPress={() => state.onLinkPress?.(value)}
    style={state.look.styles.link}
  >
    {output(children, state)}
  </Text>
);

/** A game symbol, or its name in bold when there is none. */
export const KelmoraIconNode: NodeRenderer = ({ value: name = '' }, state, key) => {
  const { context, sizeScale, styles } = state.look;
  const color = context.colors.darkText;
  const size = context.fontScale * sizeScale;
  // A name without a glyph falls through to the bold text below, without its brackets: "[Nothing]"
  // shows as "Nothing".
  if (INLINE_GLYPHS.has(name))
    return (
      <KelmoraSlimIcon key={key} name={name} size={16 * size} color={color} accessibilityLabel={symbolName(name)} />
    );
  return (
    <Text key={key} allowFontScaling={false} style={[faceStyle(boldFace(state.look, state)), styles.base]}>
      {name}
    </Text>
  );
};

/** The large symbol of an encounter set, "encounter=core", or of a connection between locations, "location=red_square". */
export const CenterIconWrapper: BlockRenderer = ({ value = '' }, { look }, _, key) => {
  // "location=red_square" gives the kind "location" and the code "red_square". Without "=" the
  // code is empty, and whatever isn't a location goes to the encounter icon.
  const [kind, code = ''] = value.split('=');
  const { colors, fontScale } = look.context;
  const size = 36 * fontScale * look.sizeScale;
  return (
    <FullLine key={key} style={layout.symbol}>
      {kind === 'location' ? (
        <LocationConnectorIcon connector={code} size={size} />
      ) : (
        <EncounterIcon encounter_code={code} size={size} color={colors.darkText} />
      )}
    </FullLine>
  );
};

/** A line that fills the text's room, and is as wide as the page's text where that is given by the text itself. */
export function FullLine({ children, style }: { children: ReactNode; style?: ViewStyle }) {
  // The strut has no height and only pushes the line open. Where the parent is as wide as its
  // content, this keeps a small symbol from shrinking the line; `maxWidth` holds the strut within
  // a narrower parent.
  const { width } = useStyle();
  return (
    <View style={[layout.line, style]}>
      <View style={[layout.strut, { width: Math.min(width - 6 * s, MAX_WIDTH - 2 * s) }]} />
      {children}
    </View>
  );
}

const layout = StyleSheet.create({
  line: { alignSelf: 'stretch' },
  strut: { maxWidth: '100%' },
  symbol: { alignItems: 'center' },
});
