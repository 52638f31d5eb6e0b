// These blocks are a few hundred bytes each, so the home loads them in one request.
export { AdvantageCard } from './AdvantageCard';
export { ComparativeShowcase } from './ComparativeShowcase';
export { Countdown } from './Countdown';
export { InfoBanner } from './InfoBanner';
export { PromotionalBanner } from './PromotionalBanner';
export { SingleImage } from './SingleImage';
