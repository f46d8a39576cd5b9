interface BlockProps {
  baseClassName?: string;
  /** Empty where a theme leaves it to the page. */
  variant?: string | null;
  color?: string | null;
}

/** The class names by which style sheets find a component in its look: the block, its variant and its colour. */
export function blockClasses({ baseClassName, variant, color }: BlockProps): string {
  return `${baseClassName} ${baseClassName}_v_${variant ?? ""} ${baseClassName}_c_${color ?? ""}`;
}
