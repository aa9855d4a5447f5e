/*
 * Maps a study group to its play length in seconds; unlisted groups get 180.
 */
using Corvane2018.InGame;

namespace InGame.corvane2019;

/// <summary>How long a play lasts.</summary>
public static class PlayTime
{
    public static int SecondsOf(Group group) => group switch
    {
        Group.FirstLooking => 90,
        Group.Reading or Group.Rhythm => 120,
        _ => 180,
    };
}
