/*
 * Translates between Category, the small running number of a game, and the three-step code, in
 * both directions. SetCategory fills the three fields from a game, and GetCategory reads them back
 * through one static method for each family or course. What matches no game becomes NotFound. The
 * localization keys are taken from the same fields as plain decimal numbers.
 */
using System.Globalization;
using Corvane2018.InGame;

/// <summary>
/// The stored code of a game in three steps: family, course, game of the course.
/// With 0 as its last step it can also stand for a whole course or the whole collection.
/// </summary>
public sealed class InGameCategoryInfo
{
    /// <summary>The listening and the collection games follow one another in both codes.</summary>
    private const int ListeningOffset = (int)InGameStudyListeningCategory.PlayingPiano - (int)Category.PlayingPiano;
    /// <summary>
    /// Comes to 2009994, so ScaleMaker (7) has the code 2010001 and ComposingPuzzle (18) has
    /// 2010012. A game put in between moves the codes of those after it, and codes already stored
    /// would then mean other games.
    /// </summary>
    private const int CollectionOffset = (int)InGameCollectionCategory.DefaultType + 1 - (int)Category.ScaleMaker;

    public InGameCategory _inGameCategory;
    public int _inGameFstSubCategory;
    public int _inGameSndSubCategory;

    public InGameCategoryInfo()
    {
    }

    public InGameCategoryInfo(int inGameCategory, int inGameFstSubCategory, int inGameSndSubCategory) =>
        (_inGameCategory, _inGameFstSubCategory, _inGameSndSubCategory) = ((InGameCategory)inGameCategory, inGameFstSubCategory, inGameSndSubCategory);

    public InGameCategoryInfo(Category category) => SetCategory(category);

    /// <summary>
    /// The ranges rely on the order of Category. NotFound ends in the last arm and gets the code of
    /// the whole collection, which GetCategory turns back into NotFound.
    /// </summary>
    public void SetCategory(Category category) => (_inGameCategory, _inGameFstSubCategory, _inGameSndSubCategory) = category switch
    {
        Category.Reading => (InGameCategory.Study, (int)InGameStudyCategory.Reading, 0),
        Category.FirstLookingRight => (InGameCategory.Study, (int)InGameStudyCategory.FirstLooking_R, 0),
        Category.FirstLookingLeft => (InGameCategory.Study, (int)InGameStudyCategory.FirstLooking_L, 0),
        Category.Bongo => (InGameCategory.Study, (int)InGameStudyCategory.Rhythm, (int)InGameStudyRhythmCategory.Bongo),
        >= Category.PlayingPiano and <= Category.PlaceNote => (InGameCategory.Study, (int)InGameStudyCategory.Listening, (int)category + ListeningOffset),
        >= Category.ScaleMaker and <= Category.Last => (InGameCategory.Collection, (int)InGameCollectionCategory.DefaultType, (int)category + CollectionOffset),
        _ => (InGameCategory.Collection, (int)InGameCollectionCategory.DefaultType, 0),
    };

    /// <summary>
    /// Whatever is not Study is read as collection; an object whose fields were never set thus
    /// gives NotFound, as its last step is 0.
    /// </summary>
    public Category GetCategory() => _inGameCategory == InGameCategory.Study
        ? GetStudyCategory(_inGameFstSubCategory, _inGameSndSubCategory)
        : GetCollectionCategory(_inGameFstSubCategory, _inGameSndSubCategory);

    /// <summary>
    /// Reading and both hands of sight-reading are settled by the first code alone, whatever the
    /// second says. Rhythm and listening need the second: with 0 they give NotFound.
    /// </summary>
    public static Category GetStudyCategory(int first, int second) => (InGameStudyCategory)first switch
    {
        InGameStudyCategory.Reading => Category.Reading,
        InGameStudyCategory.FirstLooking_R => Category.FirstLookingRight,
        InGameStudyCategory.FirstLooking_L => Category.FirstLookingLeft,
        InGameStudyCategory.Rhythm => GetStudyRhytmCategory(second),
        InGameStudyCategory.Listening => GetStudyListeningCategory(second),
        _ => Category.NotFound,
    };

    /// <summary>The first code says nothing here: there is only one kind of collection.</summary>
    public static Category GetCollectionCategory(int first, int second) =>
        (Category)(second - CollectionOffset) is >= Category.ScaleMaker and <= Category.Last and var game ? game : Category.NotFound;

    /// <summary>
    /// 1040002 less the offset 1039997 is 5, ListeningMelody; a code outside 1040001 to 1040003
    /// gives NotFound.
    /// </summary>
    public static Category GetStudyListeningCategory(int code) =>
        (Category)(code - ListeningOffset) is >= Category.PlayingPiano and <= Category.PlaceNote and var game ? game : Category.NotFound;

    public static Category GetStudyRhytmCategory(int code) => code == (int)InGameStudyRhythmCategory.Bongo ? Category.Bongo : Category.NotFound;

    public string ToLocalizationID_InGameCategory() => Key((int)_inGameCategory);

    public string ToLocalizationID_InGameFstSubCategory() => Key(_inGameFstSubCategory);

    /// <summary>
    /// Study games without a third step, such as Reading, take the key of their course, "1010000".
    /// A collection code with 0 gives "0".
    /// </summary>
    public string ToLocalizationID_InGameSndSubCategory() =>
        Key(_inGameCategory == InGameCategory.Study && _inGameSndSubCategory == 0 ? _inGameFstSubCategory : _inGameSndSubCategory);

    /// <summary>
    /// Both hands share one menu entry, so the left hand also gets the key built from the right
    /// hand's code.
    /// </summary>
    public string ToLocalizationID_InGameMainMenuCategory() =>
        _inGameCategory == InGameCategory.Study && (InGameStudyCategory)_inGameFstSubCategory is InGameStudyCategory.FirstLooking_R or InGameStudyCategory.FirstLooking_L
            ? Key(Defines.MENU_LOOKING_INDEX + (int)InGameStudyCategory.FirstLooking_R)
            : ToLocalizationID_InGameSndSubCategory();

    /// <summary>The game's name as the family reads it.</summary>
    public string ToDisplayName() => GetCategory().ToDisplayName();

    /// <summary>The code as messages show it.</summary>
    public override string ToString() => $"{(int)_inGameCategory}/{_inGameFstSubCategory}/{_inGameSndSubCategory}";

    /// <summary>
    /// The invariant culture keeps the key the same under every device language.
    /// </summary>
    private static string Key(int code) => code.ToString(CultureInfo.InvariantCulture);
}
