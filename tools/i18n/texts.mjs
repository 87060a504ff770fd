// Finds the interface texts in the sources, as the lookups of src/content/i18n/translate.ts get them.
import { parseSync } from 'rolldown/utils';

/**
 * @typedef {object} Text
 * @property {string} context empty for none
 * @property {string} msgid English text with named placeholders
 * @property {string} [plural] English plural text
 * @property {string} where file and line
 */

/**
 * @param {Set<string>} faults gets a line for each text that can't be read from the source
 * @returns {Text[]}
 */
export function textsOf(file, source, faults) {
  if (!/\b(translat\w+|pluralMessageId)\b/.test(source)) return [];
  const { program, errors } = parseSync(file, source);
  if (errors.length) faults.add(`${file}: ${errors[0].message}`);

  const where = (node) => `${file}:${source.slice(0, node.start).split('\n').length}`;
  const refuse = (node, reason) => void faults.add(`${where(node)}: ${reason}`);

  const named = new Map();
  const givenContext = (node) => {
    if (node?.type !== 'CallExpression') return undefined;
    if (node.callee.name !== 'translationContext') return CHOSEN_CONTEXTS.get(node.callee.name);
    const [name] = node.arguments;
    return typeof name?.value === 'string' ? name.value : refuse(node, 'write the name of the context as a plain text');
  };
  /** The context of `lookup` when the node stands for it, as in translate, sort.translate, translationContext('sort').translate */
  const contextOf = (node, lookup) => {
    if (node.type === 'Identifier' && node.name === lookup) return '';
    if (node.type !== 'MemberExpression' || node.property.name !== lookup) return undefined;
    return givenContext(node.object) ?? named.get(node.object.name) ?? refuse(node, 'the context is not known here');
  };

  const nameOf = (expression, position, taken) => {
    const name = source.slice(expression.start, expression.end).replace(/!|\?(?=\.)/g, '');
    return /^[\w$]+(\.[\w$]+|\[\w+\])*$/.test(name) && !taken.includes(name) ? name : String(position);
  };
  const textOf = (node) => {
    if (typeof node?.value === 'string') return node.value;
    if (node?.type !== 'TemplateLiteral') return undefined;
    const names = [];
    for (const expression of node.expressions) names.push(nameOf(expression, names.length, names));
    const text = node.quasis.map(({ value }, i) => (i ? `\${ ${names[i - 1]} }` : '') + value.cooked).join('');
    return text.replace(/\n[ \t]+/g, '\n');
  };

  const valuesOf = (node) => (node.expressions ?? []).map(({ start, end }) => source.slice(start, end)).join('\n');

  const texts = [];
  walk(program, (node) => {
    if (isRenamedLookup(node)) refuse(node, 'call the lookup by its own name, or its texts are not found');
    else if (node.type === 'VariableDeclarator') {
      const context = givenContext(node.init);
      if (!context) return;
      const { type, name } = node.id;
      if (type !== 'Identifier') refuse(node, 'give the lookups of a context one name, such as sort.translate');
      else if ((named.get(name) ?? context) !== context) refuse(node, `"${name}" is another context above`);
      else named.set(name, context);
    } else if (node.type === 'TaggedTemplateExpression') {
      const context = contextOf(node.tag, 'translate') ?? contextOf(node.tag, 'translateParts');
      if (context !== undefined) texts.push({ context, msgid: textOf(node.quasi), where: where(node) });
    } else if (node.type === 'CallExpression') {
      const context = contextOf(node.callee, 'translatePlural');
      if (context === undefined) return;
      const [id, pluralText] = node.arguments;
      const plural = textOf(pluralText);
      if (id?.tag?.name !== 'pluralMessageId' || plural === undefined) refuse(node, 'write both texts in the call');
      // a translation gets the values of the singular only
      else if (valuesOf(id.quasi) !== valuesOf(pluralText))
        refuse(node, 'give both texts the same values in one order');
      else texts.push({ context, msgid: textOf(id.quasi), plural, where: where(node) });
    }
  });
  return texts.flatMap((text) => text.context.split('|').map((context) => ({ ...text, context })));
}

/** These choose their context while the app runs, so their texts belong to each that they can choose. */
const CHOSEN_CONTEXTS = new Map([
  ['genderContext', 'masculine|feminine|nonbinary'],
  ['groupGenderContext', 'masculine|feminine|mixed'],
]);

const LOOKUPS = ['translate', 'translateParts', 'translatePlural', 'translationContext'];

/** As in `import { translate as t }`, `const t = translate` and `const t = sort.translate`. */
function isRenamedLookup({ type, imported, local, init }) {
  if (type === 'ImportSpecifier') return LOOKUPS.includes(imported.name) && local.name !== imported.name;
  return type === 'VariableDeclarator' && LOOKUPS.includes((init?.property ?? init)?.name);
}

function walk(node, visit) {
  if (node === null || typeof node !== 'object') return;
  if (node.type) visit(node);
  for (const key in node) walk(node[key], visit);
}
