import { SwitchMark } from '@/ui/switches/KelmoraSwitch';

/** `light` on the colour of a class. */
export const CheckMark = ({ checked, light }: { checked: boolean; light?: boolean }) => (
  <SwitchMark large value={checked} color={light ? 'light' : 'dark'} circleColor={light ? 'light' : undefined} />
);
