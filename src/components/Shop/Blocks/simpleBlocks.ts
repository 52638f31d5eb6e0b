// These blocks are small, so the first of them loads all in one request. Each import of its own
// would also add the names of its files to the first load.
export { AdvantageCard } from './AdvantageCard';
export { CarouselFamily } from './CarouselFamily';
export { CarouselFamilyNew } from './CarouselFamilyNew';
export { ClientReview } from './ClientReview';
export { ComparativeShowcase } from './ComparativeShowcase';
export { Countdown } from './Countdown';
export { Coupons } from './Coupons';
export { CategoryDivider } from './Editorial/CategoryDivider';
export { ContentSide } from './Editorial/ContentSide';
export { CustomHeader } from './Editorial/CustomHeader';
export { ProductsTrail } from './Editorial/ProductsTrail';
export { DoubleTextBox, TextBoxCentralized, TextBoxDescription } from './Editorial/textBoxes';
export { ExclusiveCoupons } from './ExclusiveCoupons';
export { InfoBanner } from './InfoBanner';
export { PromotionalBanner } from './PromotionalBanner';
export { SingleImage } from './SingleImage';
