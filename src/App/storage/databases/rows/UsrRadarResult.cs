/*
 * Reduces a Result to its course, its day and three medal columns of 0 or 1, which GetRadar can
 * simply add up.
 */
using Corvane2018.InGame;

/// <summary>The medal of a course on one day: one of the three is 1.</summary>
public class UsrRadarResult
{
    public UsrRadarResult()
    {
    }

    public UsrRadarResult(Result result)
    {
        inGameCategory = (int)result.InGameCategoryInfo._inGameCategory;
        // The second subcategory is not kept, so courses that differ only there share a day's row.
        fstSubCategory = result.InGameCategoryInfo._inGameFstSubCategory;
        medalGold = result.Medal == Medal.Gold ? 1 : 0;
        medalSilver = result.Medal == Medal.Silver ? 1 : 0;
        medalBronze = result.Medal == Medal.Bronze ? 1 : 0;
        // The key by which SaveMedalOfDay finds the day's row again.
        finishedAtDate = result.FinishedAt.Date.ToUnixTimeSeconds();
    }

    public int inGameCategory { get; set; }

    public int fstSubCategory { get; set; }

    public int medalGold { get; set; }

    public int medalSilver { get; set; }

    public int medalBronze { get; set; }

    public long finishedAtDate { get; set; }

    public DateTime FinishedAtDate => finishedAtDate.FromSecondsSinceUnixEpoch();
}
