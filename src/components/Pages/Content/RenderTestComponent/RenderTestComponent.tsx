/*
 * Renders a fixed set of shop blocks one below the other. On mounting it logs the device's
 * position and asks the shared page store for a content page; the header, video, divider and image
 * then take their data from that store, while the countdown and the showcases use constants.
 */
import { useEffect } from 'react';
import { ScrollView } from 'react-native';
import { ComparativeShowcase } from '@/components/Shop/Blocks/ComparativeShowcase';
import { Countdown } from '@/components/Shop/Blocks/Countdown';
import { CategoryDivider } from '@/components/Shop/Blocks/Editorial/CategoryDivider';
import { CustomHeader } from '@/components/Shop/Blocks/Editorial/CustomHeader';
import { LongVideo } from '@/components/Shop/Blocks/Editorial/LongVideo';
import { SingleImage } from '@/components/Shop/Blocks/SingleImage';
import { ShoppWindow } from '@/components/Shop/ShoppWindow';
import { position } from '@/platform/position';
import { usePageContent } from '@/stores/usePageContent';
import { BANNER_TYPES } from '@/utils/constants';
import { PAGE_CONTENT_ENUM as BLOCK } from '@/utils/pageContent';

const PRODUCT_IDS = ['1051', '1038', '1034', '1023'];
const POSITION_TIMEOUT_MS = 5000;

/** A developers' screen that shows some blocks with the data of the page store. */
export function RenderTestComponent() {
  const { pageContentObj, fetchPageContent } = usePageContent();
  const { components = [] } = pageContentObj;
  // Used twice below: its text colour goes to the divider and its image to the single image.
  const divider = components.find((block) => block.type === BLOCK.CATEGORY_DIVIDER);

  // Neither call waits for the other, so a slow position doesn't delay the blocks.
  useEffect(() => {
    void position.current(POSITION_TIMEOUT_MS).then((place) => console.log('Position:', place));
    void fetchPageContent(BANNER_TYPES.CONTENT_PAGE, '');
  }, [fetchPageContent]);

  // A block missing from the store gives undefined, and spreading that adds no props, so the
  // component still renders. The countdown spans a fixed 90 minutes.
  return (
    <ScrollView tabIndex={0} bounces={false}>
      <CustomHeader {...components.find((block) => block.type === BLOCK.HEADER)} />
      <Countdown image="" startDate="2023-09-22T10:00:00Z" endDate="2023-09-22T11:30:00Z" />
      <LongVideo {...components.find((block) => block.type === BLOCK.LONG_VIDEO)} />
      <CategoryDivider {...divider} color={divider?.textColor} />
      <SingleImage size="P" image={divider?.image} link="" linkType="" />
      <ComparativeShowcase />
      <ShoppWindow productsId={PRODUCT_IDS} showcaseType="horizontal" />
      <ShoppWindow productsId={PRODUCT_IDS} showcaseType="vertical" />
    </ScrollView>
  );
}
