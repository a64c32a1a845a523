/*
 * Lists the competitions of one bucket and leads on to the screen of each. The route names the
 * bucket, `bucketOf` turns that into its texts, colours and filter, and `useCompetitions` supplies
 * the whole list to be filtered here.
 */
import { useMemo } from 'react';
import { useTranslation } from '../core/i18n';
import { joinFacts } from '../core/joinFacts';
import { ListScreen } from '../core/ListScreen';
import type { ScreenProps } from '../core/navigation/MainRoutes';
import { PathCard } from '../core/PathCard';
import { bucketOf, isClosedCompetition, sortCompetitions, sportOf } from './competitions';
import { useCompetitions } from './useCompetitions';

export function PredictionsBucketScreen({ navigation, route }: ScreenProps<'PredictionsBucket'>) {
  const { t } = useTranslation();
  const bucket = bucketOf(route.params?.bucket);
  const competitions = useCompetitions();
  const { data } = competitions;
  // Stays undefined until there is data, so that loading isn't taken for an empty bucket. The work
  // is repeated only when `data` or `bucket` is another object, so `bucketOf` has to return the
  // same one each time for this to save anything.
  const held = useMemo(() => data && sortCompetitions(data.filter(bucket.holds)), [data, bucket]);
  return (
    <ListScreen
      lead={{
        title: route.params?.title || t(bucket.title),
        subtitle: t(bucket.subtitle),
        icon: bucket.icon,
        accent: bucket.accent,
      }}
      list={{ ...competitions, data: held }}
      keyOf={({ _id }) => String(_id)}
      row={(competition) => {
        // A missing title becomes an empty text, on the card as well as in the next screen's
        // params.
        const { _id: competitionId, title = '' } = competition;
        const sport = sportOf(competition);
        return (
          <PathCard
            icon={sport.icon}
            color={bucket.accent}
            title={title}
            hint={joinFacts(
              t(sport.name),
              isClosedCompetition(competition) && t('predictions.statusClosed'),
            )}
            onPress={() => navigation.navigate('PredictionCompetition', { competitionId, title })}
          />
        );
      }}
      failed={t('predictions.loadError')}
      empty={{ icon: bucket.emptyIcon, label: t('predictions.emptyBucket') }}
    />
  );
}
