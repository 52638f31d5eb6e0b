// Loaded together for the same reasons as `simpleBlocks`. All of them show product cards.
export { AISuggestions } from './AIShowcase/AISuggestions';
export { AIVerticalShowcase } from './AIShowcase/AIVerticalShowcase';
export { ShowcaseCountdown } from './ShowcaseCountdown';
