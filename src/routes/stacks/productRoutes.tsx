import {
  navigationStackSearchShareWithBack,
  productDetailsStackScreenOptions,
} from '../headerPresets';
import { screen } from '../stack';

/** The product page and its sub-pages open inside each of the tabs that show products. */
export const productRoutes = (
  <>
    {screen('ProductDetailsPage', productDetailsStackScreenOptions)}
    {screen('TechSheet', navigationStackSearchShareWithBack)}
    {screen('ProductEvaluation', navigationStackSearchShareWithBack)}
    {screen('ProductDetailedDescription', navigationStackSearchShareWithBack)}
    {screen('ProductQuestionsShow', navigationStackSearchShareWithBack)}
  </>
);
