using System.Globalization;
using Engine;

/// <summary>
/// Dates are stored as whole seconds from 1970-01-01 00:00 UTC and read as the device's own wall clock;
/// a day is known by the seconds of its local midnight.
/// </summary>
public static class ExExtension
{
    public static long ToUnixTimeSeconds(this DateTime date) => new DateTimeOffset(date.ToUniversalTime()).ToUnixTimeSeconds();

    public static DateTime FromSecondsSinceUnixEpoch(this long seconds) => DateTimeOffset.FromUnixTimeSeconds(seconds).LocalDateTime;

    public static string ToYearMonthString(this DateTime date) => date.ToString(LocalizationText.Get(Defines.TXT_YM), CultureInfo.InvariantCulture);

    public static string ToYearMonthDayString(this DateTime date) => date.ToString(LocalizationText.Get(Defines.TXT_YMD), CultureInfo.InvariantCulture);

    public static string ToDateString(this DateTime date) => date.ToString(LocalizationText.Get(Defines.TXT_YMDHMS), CultureInfo.InvariantCulture);

    /// <summary>Month and day with their readings, for a child: the days are read in three ways.</summary>
    public static string ToMonthDayString(this DateTime date) => $"{date.Month}[月:がつ] " + date.Day switch
    {
        1 => "[1日:ついたち]",
        <= 10 or 14 or 20 or 24 => $"{date.Day}[日:か]",
        _ => $"{date.Day}[日:にち]",
    };

    /// <summary>Each key's first element, in their order.</summary>
    public static IEnumerable<T> Distinct<T, TKey>(this IEnumerable<T> source, Func<T, TKey> selector)
        where TKey : notnull => source.Distinct(new CompareSelector<T, TKey>(selector));

    /// <summary>Up to <paramref name="length"/> different numbers below <paramref name="max"/>, in any order.</summary>
    public static int[] UniqueRandomArray(int max, int length)
    {
        var numbers = Enumerable.Range(0, max).ToArray();
        Chance.Shuffle<int>(numbers);
        return numbers[..Math.Clamp(length, 0, max)];
    }
}
