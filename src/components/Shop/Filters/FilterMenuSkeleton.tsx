import { View } from 'react-native';
import { filterLayout } from './filterLayout';
import { Shimmer } from '@/components/Shared/Shimmer';
import { lengths } from '@/theme/sizes';

const GROUPS = ['42%', '52%', '68%', '48%', '36%', '44%'] as const;
const OPTIONS = ['58%', '72%', '64%', '68%', '56%'] as const;
const LINE = lengths[14];

/** The filter sheet's placeholder while its groups load. */
export function FilterMenuSkeleton() {
  return (
    <View style={filterLayout.body}>
      <View style={filterLayout.groups}>
        {GROUPS.map((width, at) => (
          <View key={width} style={[filterLayout.group, !at && filterLayout.openGroup]}>
            <Shimmer width={width} height={LINE} />
          </View>
        ))}
      </View>
      <View style={filterLayout.options}>
        {OPTIONS.map((width) => (
          <View key={width} style={filterLayout.option}>
            <Shimmer width={width} height={LINE} />
            <Shimmer width={16} height={16} />
          </View>
        ))}
      </View>
    </View>
  );
}
