import { CardFlavorTextComponent } from './CardFlavorTextComponent';
import { CardTextComponent } from './CardTextComponent';

interface GuideTextProps {
  text: string;
  /** Drawn as story text. */
  flavor?: boolean;
  sizeScale?: number;
}

/** The texts of the campaign guide: each line is a paragraph. */
export function CampaignGuideTextComponent({ text, flavor, sizeScale }: GuideTextProps) {
  const paragraphs = text.replace(/\n/g, '\n\n');
  const scale = sizeScale || 1.1;
  return flavor ? (
    <CardFlavorTextComponent text={paragraphs} sizeScale={scale} />
  ) : (
    <CardTextComponent text={paragraphs} sizeScale={scale} />
  );
}
