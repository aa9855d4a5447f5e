/*
 * Sorts games into their courses and gives them their display names, which come from the
 * localization key that InGameCategoryInfo builds.
 */
namespace Corvane2018.InGame;

public static class CategoryExtension
{
    /// <summary>
    /// NotFound and the games from ScaleMaker on have no arm of their own and fall to Collection.
    /// </summary>
    public static Group GetGroup(this Category category) => category switch
    {
        Category.Reading => Group.Reading,
        Category.FirstLookingRight or Category.FirstLookingLeft => Group.FirstLooking,
        Category.Bongo => Group.Rhythm,
        Category.PlayingPiano or Category.ListeningMelody or Category.PlaceNote => Group.Listening,
        _ => Group.Collection,
    };

    /// <summary>The game's name as the family reads it.</summary>
    public static string ToDisplayName(this Category category) => category is >= Category.First and <= Category.Last
        ? LocalizationText.Get(new InGameCategoryInfo(category).ToLocalizationID_InGameSndSubCategory())
        : throw new ArgumentOutOfRangeException(nameof(category), $"定義されていない項目:{category}");
}
